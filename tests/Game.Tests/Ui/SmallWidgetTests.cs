/*
 * Checks small parts that have to cope with awkward input: an avatar used for a second player,
 * speeds out of range, a message far in the future and a figure in a narrow room.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Tests;

public class SmallWidgetTests : GameTest
{
    [Fact]
    public void AnAvatarThatIsUsedAgainShowsNobodyElsesFace()
    {
        var (known, stranger) = (new PlayerId(7), new PlayerId(8));
        (PlayerAvatars.instance, var faces) = Respondent.Of<IPlayerAvatars>();
        var avatar = Widgets.Avatar();
        avatar.SceneObject.Enter();
        var nobody = avatar.AvatarImage!.Sprite;

        faces.Answers["Get"] = Art.Find(Pictures.Elements.Fox);
        avatar.SetId(known);
        Assert.Equal(Pictures.Elements.Fox, avatar.AvatarImage.Sprite!.Name);
        // Without an answer for the stranger, the avatar must go back to its first picture instead
        // of keeping the fox.
        faces.Answers.Remove("Get");
        avatar.SetId(stranger);
        Assert.Same(nobody, avatar.AvatarImage.Sprite);
    }

    /// <summary>
    /// Speeds are held between 0.25 and 4, and what isn't a finite number becomes 1. As the heard
    /// speed starts at 1, those last two cases pass whether or not the change is announced.
    /// </summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(0, 0.25f)]
    [InlineData(1000, 4)]
    [InlineData(float.NaN, 1)]
    [InlineData(float.PositiveInfinity, 1)]
    public void NoServerCanFreezeOrRaceTheGame(float wanted, float told)
    {
        var controller = new SpeedController();
        float heard = 1;
        controller.OnSpeedChange += speed => heard = speed;
        controller.SetSpeed(wanted);
        Assert.Equal((told, told), (controller.Speed, heard));
    }

    [Fact]
    public void AMessageMayWaitForMonthsAndNeverShowsABareKey()
    {
        var message = LocalNotification.Shipped[LocalNotificationType.Debug];
        message.SetTime(90 * 24 * 3600);
        // 90 days are 7,776,000 seconds, kept as milliseconds. That is more than an int can hold.
        Assert.Equal(7_776_000_000, message.Time);
        Assert.Null(message.GetLargeBody());
        Assert.Equal("b a b", LocalNotification.ReplaceResultArguments("{1} {0} {1}", ["a", "b"]));
    }

    /// <summary>
    /// The room is 100 wide and 300 high. By height alone the figure grows to 300; when the width
    /// counts too, it stops at 100.
    /// </summary>
    [Theory]
    [InlineData(false, 300)]
    [InlineData(true, 100)]
    public void AFigureGrowsToTheRoomAroundIt(bool usesWidth, float seen)
    {
        var figure = Figure(Pictures.Elements.Fox, 10).With(new SkeletonCanvasScaler { UseWidthAlso = usesWidth });
        Make<RectTransform>("Room").Size(100, 300).Containing(figure).SceneObject.Enter();
        Frames(2);
        // The bounds of the mesh don't contain the scale, so it is multiplied in.
        var size = figure.MeshBounds.Size * new Vector2(figure.Transform.LocalScale.X, figure.Transform.LocalScale.Y);
        Assert.Equal(seen, usesWidth ? size.X : size.Y, 0.01f);
    }
}
