/*
 * Checks the helpers that search, measure and remove scene objects. The trees are small and built
 * by hand, with sleeping, hidden or equally named parts that a simple search or sum would get
 * wrong.
 */
namespace Noxa.Tests;

public class SceneObjectUtilTests : GameTest
{
    [Fact]
    public void FindsSleepingObjectsByNameAndPath()
    {
        var button = new SceneObject("Button");
        var root = new SceneObject("Canvas").Containing(
            new SceneObject("Panel"),
            new SceneObject("Panel") { Active = false }.Containing(button)).Enter();
        var scene = World.Scenes.Active;

        Assert.Same(button, SceneObjectUtil.FindRecursive(root, "Button"));
        // The search below an object leaves out the object itself, while the search in a scene
        // includes its roots.
        Assert.Null(SceneObjectUtil.FindRecursive(root, "Canvas"));
        Assert.Same(root, SceneObjectUtil.FindRecursiveInScene(scene, "Canvas"));
        // A path begins with the name of the root. The first of the two panels has no button, so
        // the search must go on to its sleeping namesake.
        Assert.Same(button, SceneObjectUtil.FindFromPathWithInactive(root, "Canvas/Panel/Button"));
        Assert.Null(SceneObjectUtil.FindFromPathWithInactive(root, "Panel/Button"));
        Assert.Equal("Canvas/Panel/Button", SceneObjectUtil.GetFullPath(button.Transform));
        Assert.Equal((true, false), (SceneObjectUtil.IsParent(root, button), SceneObjectUtil.IsParent(root, root)));
    }

    [Fact]
    public void MeasuresOnlyWhatIsDrawn()
    {
        var texture = new Texture(200, 100);
        SceneObject Piece(float x, bool shown) => new SceneObject("Piece") { Transform = { LocalPosition = new(x, 0, 0) } }
            .With<SpriteRenderer>(it => (it.Sprite, it.Enabled) = (new Sprite(texture), shown));
        var group = new SceneObject("Group").With<SpriteRenderer>()
            .Containing(Piece(5, shown: true), Piece(8, shown: true), Piece(90, shown: false)).Enter();
        // A sprite of 200 × 100 pixels measures 2 × 1 units. Those at 5 and 8 reach from 4 to 9,
        // hence a width of 5. The hidden one at 90 and the group's own renderer, which has no
        // sprite, add nothing.
        Assert.Equal(new Rect(4, -0.5f, 5, 1), SceneObjectUtil.GetBounds(group));
    }

    [Fact]
    public void GoesUpInParticlesThatPlayOut()
    {
        var sparks = new SceneObject("Sparks").With<ParticleSystem>(it => it.Effect = new ParticleEffect
        {
            Sprites = [new Sprite(new Texture(4, 4))], Rate = 20, Duration = 0.2f, Lifetime = 0.3f, Loops = true,
        }).Enter();
        var box = new SceneObject("Box").With<DestroyHelper>().Enter();
        box.GetComponent<DestroyHelper>()!.DestroySelfWithParticles(sparks.GetComponent<ParticleSystem>()!);
        // The box goes to sleep at once, but stays alive while the particles play.
        Assert.Equal((false, true), (box.Active, box.IsAlive()));
        Frames(12);
        // Beside the box and the sparks there is now one more root. Though the effect loops, that
        // root must be gone after its 0.2 seconds of duration and 0.3 of lifetime, and the sparks
        // it was given must remain.
        Assert.Equal(3, World.Scenes.Active.Roots.Count);
        Frames(30);
        Assert.Equal((false, true), (box.IsAlive(), sparks.IsAlive()));
        Assert.Single(World.Scenes.Active.Roots);
        Assert.Empty(Errors);
    }
}
