/*
 * Puts together the scene in which an episode is edited: a camera, the episode with its
 * serializer, and a sheet with the panel of buttons. The commands are made before the panel
 * because its buttons call them, and join the episode only at the end, along with the hand that
 * drags. Both are given the same serializer and so work on the same shown episode.
 */
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.LevelEditor.EditorWidgets;

namespace Noxa.LevelEditor;

/// <summary>A whole episode at once, for moving its pins, gate, clouds and inhabitants by hand.</summary>
public static class EpisodeEditorScene
{
    private const float PanelWidth = 520;

    /// <summary>The gate stands on the land's upper edge.</summary>
    private const float Margin = 1.2f;

    [Scene(SceneNames.EpisodeEditor)]
    public static SceneObject Build()
    {
        // OrthographicSize is half the height of the view, so Margin adds 1.2 units above the land
        // and as much below.
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.With<AudioListener>()
            .With<Camera>(it => (it.BackgroundColor, it.OrthographicSize) = (Desk, EpisodeLayouts.Land.Height / 2 + Margin));
        var episode = new SceneObject("Episode").Add<EpisodeSerializer>(it => it.EpisodeTemplate = MapTemplates.Episode);
        var commands = new EpisodeEditorCommands
        {
            Episode = episode, Title = Write("", Normal).FillWidth(), Note = Write("", Remark).Left().Wrap().FillWidth(),
        };
        var clouds = Tick("Show and move the clouds");
        var panel = Panel(PanelWidth,
            Row(12, Push("Previous", 150).Does(() => commands.GoOn(-1)), commands.Title, Push("Next", 150).Does(() => commands.GoOn(1))),
            clouds,
            Row(12,
                Push("Save", 150).Does(commands.Save), Push("Revert", 150).Does(commands.Revert),
                Push("Shipped", 150).Does(commands.ShowShipped)),
            commands.Note);
        var sheet = Canvas("Screen", Make<EditorDesk>("Desk").Containing(Row(panel.FillHeight(), Space()).Fill()));
        sheet.SortingLayer = Layers.UI;
        // The hand gets the tick box itself and reads it each frame, so no event has to tell it of
        // a change.
        episode.With(new EpisodeHand { Episode = episode, ShowsClouds = clouds }).With(commands);
        return Group(SceneNames.EpisodeEditor, camera, Widgets.Events(), episode, sheet);
    }
}
