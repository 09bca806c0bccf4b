/*
 * Walks through the editor's icons and photographs each as the game draws it. Start runs Walk as a
 * routine, which clears the stage, spawns a floor sprite or an element view, lets it settle for
 * some frames and has Capture write a PNG. Items that can't be spawned are logged and passed over.
 * At the end it calls OnDone and switches itself off, which also gives time its normal pace back.
 */
using System.Collections;
using System.Numerics;
using Noxa.LevelEditor;
using Noxa.Switcher;
using Noxa.Switcher.View;
using static Noxa.Switcher.ChainElement;

namespace Noxa;

/// <summary>Shows all that the editor can place, one after the other, and saves a picture of each in the data folder.</summary>
public sealed class LevelEditorItemPreviewGenerator : Component
{
    /// <summary>
    /// The picture is taken in frame 20 of 30, and the item stays for ten more before the next one.
    /// </summary>
    private const int FrameDelay = 30, FramesUntilSettled = 20, Pixels = 256;
    private const float WorldUnitsPerCell = 0.4f, Haste = 5;

    public Camera PreviewCamera = null!;
    public GameBoardElementTemplateMap ElementTemplateMap = new();
    public Action? OnDone;

    [NotCopied]
    public int NumPreviewsSaved { get; private set; }

    /// <summary>
    /// The time scale is shared by the whole game, so OnDisable has to set it back.
    /// </summary>
    protected override void OnEnable() => Time.TimeScale = Haste;

    protected override void OnDisable() => Time.TimeScale = 1;

    protected override void Start() => StartRoutine(Walk());

    private IEnumerator Walk()
    {
        Logger.Log("Writing to : " + Machine.Folders.PersistentData);
        while (StateFlow.Flow.instance is { IsBusy: true }) yield return null;
        // A square view as high as the screen, drawn into 256 by 256 pixels. It is released when
        // the routine ends.
        using var preview = new Surface(Pixels, Pixels, Rect.Around(Screen.Stage.Center, new Vector2(Screen.Height)));
        foreach (var item in LevelEditorIcons.Icons)
        {
            SceneObjectUtil.DestroyAllChildren(Transform);
            // Set anew for each item, because SpawnElement multiplies it for big ones: a shape of
            // 2 by 3 gives 0.4 * 3 = 1.2.
            PreviewCamera.OrthographicSize = WorldUnitsPerCell;
            if (!(item.IsFloor ? SpawnTileSprite(item) : SpawnElement(item))) continue;
            for (int frame = 1; frame <= FrameDelay; frame++)
            {
                yield return null;
                if (frame == FramesUntilSettled) Capture(preview, item.Name!);
            }
        }
        Logger.Log($"Done iterating through elements. Last index: 0. Saved {NumPreviewsSaved} images.");
        SceneObjectUtil.DestroyAllChildren(Transform);
        Logger.Log("Skipped creating atlas. No path given.");
        // Handlers still run at the fast pace, since only the next step leads to OnDisable.
        OnDone?.Invoke();
        Enabled = false;
    }

    private bool SpawnTileSprite(LevelEditorIcons.ElementIcon item)
    {
        if (item.Icon is not { } sprite)
        {
            Logger.LogWarning($"Sprite missing for tile {item.CellState}");
            return false;
        }
        new SceneObject($"{item.CellState}").With<SpriteRenderer>(it => (it.Sprite, it.Size) = (sprite, EditorCell.Size))
            .Transform.SetParent(Transform, keepWorldPlace: false);
        return true;
    }

    private bool SpawnElement(LevelEditorIcons.ElementIcon item)
    {
        if (ElementTemplateMap.Get(item.Element, item.Color)?.Make() is not { } made)
        {
            Logger.LogWarning($"No template shows {item.Element} in {item.Color}.");
            return false;
        }
        made.Transform.SetParent(Transform, keepWorldPlace: false);
        try
        {
            var view = made.GetComponent<ElementView>()!;
            var element = MakeElement(item);
            if ((element as BigElement)?.GetShape() is { } shape)
                PreviewCamera.OrthographicSize *= Math.Max(shape.GetLength(0), shape.GetLength(1));
            view.SetElement(element);
            view.UpdateElement(true);
            if (view is ChainElementView link && element is ChainElement && !LevelEditorMetadata.IsDirectionIgnored(item.Element))
                link.ShowAlone(item.Layout, item.ChainType);
        }
        catch (Exception fault)
        {
            // An element that throws is still photographed as far as it got, and the walk goes on.
            Logger.LogException(fault, this);
        }
        return true;
    }

    /// <summary>
    /// Bonuses get a vertical axis and switchers are activated. Chain links need a root with
    /// neighbours, which the steps below supply.
    /// </summary>
    private static Element MakeElement(LevelEditorIcons.ElementIcon item)
    {
        var element = Element.Create(item.Element, item.Color, 0, 0, Direction.Right);
        (element as DynamicSwitcher)?.SetElementActivationOnInitialization(true);
        (element as BonusElement)?.InitBonus(item.Element, BonusElement.BonusFullAxis.Vertical, Position.INVALID, default, -1);
        if (element is not ChainElement link) return element;
        (link.Layout, link.TypeOfChain) = (item.Layout, item.ChainType);
        link.ChainRoot = GameBoard.NewRootFor(new PresetElement(default, item.Element, item.Color, 1));
        // The order of adding makes the chain: a head is first of two, a tail last of two, and a
        // body stands between two others.
        if (item.ChainType != ChainType.Head) link.ChainRoot.Add((ChainElement)Element.Create(item.Element, item.Color));
        link.ChainRoot.Add(link);
        if (item.ChainType != ChainType.Tail) link.ChainRoot.Add((ChainElement)Element.Create(item.Element, item.Color));
        return element;
    }

    private void Capture(Surface preview, string name)
    {
        // Without a graphics device nothing is saved or counted, yet the walk runs to its end.
        if (GraphicsDevice.Current is not { } device) return;
        device.Draw(GameRun.Current!.Scene.List, preview, Color.Clear);
        device.Read(preview).SavePng(Path.Combine(Machine.Folders.PersistentData, $"element_{name}.png"));
        NumPreviewsSaved++;
    }
}
