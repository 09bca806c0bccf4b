/*
 * Assembles the amulet from a puppet and a number and lets a spawn animation handle it as an
 * ICustomSpawnElement. Make builds it asleep with its value; Initialize must follow to wake it and
 * hang it under a root, within which SetPosition then places it. AmuletBoosterConfigurator asks
 * for it and, when the animation has finished, flies it to its place and destroys it.
 */
using System.Numerics;
using Noxa.Animation;
using Noxa.Ui;

namespace Noxa;

/// <summary>The amulet as it appears over the board, with the moves that it gives.</summary>
public sealed class AmuletSpawner : Component, ICustomSpawnElement
{
    private const float Size = 0.8f;

    private static readonly string[] Looks =
        [Assets.Pictures.Interface.Amulet1, Assets.Pictures.Interface.Amulet2, Assets.Pictures.Interface.Amulet3];

    public Puppet Skeleton = null!;
    public TextRenderer TextMesh = null!;

    /// <summary>Sleeps until it is shown.</summary>
    public static AmuletSpawner Make(int value)
    {
        var number = new SceneObject("Amount").Add<TextRenderer>(it => it.Style = Lettering.OnBlue with { Size = 0.5f });
        var sorting = number.SceneObject.Add<Switcher.View.SortingLayerSetter>();
        (sorting.SortingLayerName, sorting.OrderInLayer) = (Layers.Boosters, 1);
        var look = new SceneObject("Look").Add<Puppet>(it => it.SortingLayer = Layers.Boosters);
        number.Transform.LocalPosition = new Vector3(0.3f, -0.35f, 0);
        look.Transform.LocalScale = new Vector3(Size);
        var spawner = new SceneObject("Amulet") { Active = false }.Containing(look.SceneObject, number.SceneObject)
            .Add<AmuletSpawner>(it => (it.Skeleton, it.TextMesh) = (look, number));
        spawner.SetValue(value);
        return spawner;
    }

    public void SetValue(int value)
    {
        // The variant is an index into Looks, so it has to be 0, 1 or 2; anything else throws.
        Skeleton.Drawing = Looks[AmuletItemIcon.VariantFor(value)];
        TextMesh.Text = $"{value}";
    }

    public void Initialize(Transform root)
    {
        SceneObject.Active = true;
        Transform.SetParent(root, keepWorldPlace: false);
        Skeleton.Play("active", 1);
    }

    public void SetPosition(Vector3 position) => Transform.LocalPosition = position;

    /// <summary>
    /// Nothing is moved step by step here: the puppet plays by itself from Initialize on, and
    /// Animation is empty.
    /// </summary>
    public bool IsAnimating() => false;

    public void Animation()
    {
    }
}
