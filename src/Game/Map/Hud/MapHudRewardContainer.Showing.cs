/*
 * Plays the second half of a reward's way. Work starts ShowAll when no delivery waits, a show is
 * wanted and the chest holds something. ShowAll empties spawnedIcons, opens the chest, spreads the
 * icons over the slots with ShowIcon, and sends them to their counters with HandOver. Each reward
 * ends in Land, which lowers the shared taken count and releases the amount to the counter.
 * ShowAll returns once the last one has landed and the screen is bright again, so Work can begin
 * another round.
 */
using System.Collections;
using System.Numerics;
using Noxa.Animation;
using Noxa.InGameNotification;

namespace Noxa;

/// <summary>How the rewards come out of the chest and reach their counters.</summary>
public sealed partial class MapHudRewardContainer
{
    private const float WAIT_AFTER_SHOW_TIME = 0.5f;
    private const float FLYING_REWARD_TO_MIDDLE_TIME = 0.5f;
    private const float MOVE_CHEST_BOTTOM_TIME = 0.5f;
    /// <summary>
    /// Keeps a flight to a very near counter visible, as FlightTime alone could give 0.
    /// </summary>
    private const float MINIMAL_GATHER_TIME = 0.32f;
    private const float ChestGrowth = 1.5f;
    private const float ChestSpeed = 2;
    /// <summary>
    /// Share of its default scale at which an icon leaves the chest.
    /// </summary>
    private const float FirstIcon = 0.4f;
    private const float Darkness = 0.68f;
    /// <summary>
    /// Alpha per second: reaching 0.68 takes about 0.17 seconds.
    /// </summary>
    private const float DarkeningSpeed = 4;
    private const float TrailScale = 20;
    private const float Bounce = 1.2f;
    private const float BounceTime = 0.25f;

    private IEnumerator ShowAll()
    {
        // Copied before the list is cleared. Rewards that come in during the show stay in the
        // delivery queue, and Work takes them in afterwards.
        MapReward[] rewards = [.. spawnedIcons];
        spawnedIcons.Clear();
        var slots = Slots.GetSlots(rewards.Length);
        // Not waited for: it is normally over well within the pauses below, before Brighten starts
        // to change the same colour.
        StartRoutine(Darken());
        bool isShown = false;
        // Null without a notification controller, or when it returns another type. The chest is
        // then skipped and the icons set out from the background's position.
        var notification =
            GameNotification?.Show(InGameNotification.GameNotification.Reward, () => isShown = true) as RewardGameNotification;
        Transform start = Background.Transform;
        Puppet? chest = null;
        if (notification is not null)
        {
            // The chest that has taken the rewards in may still be on its way out.
            while (!isShown) yield return null;
            SoundController.Say(Assets.Sounds.ChestOpen);
            yield return notification.OpenChest();
            start = notification.GetRootTransform();
            // A single reward comes straight out of the notification; two or more come from a copy
            // of the chest below.
            if (rewards.Length > 1)
            {
                chest = PutChestBelow(notification);
                start = chest.Transform;
                yield return Wait.Seconds(MOVE_CHEST_BOTTOM_TIME);
            }
            GameNotification?.HideCurrent();
            notification.ResetCounter();
        }

        float longest = 0;
        // Rewards beyond the slots stay inactive, as Keep left them, and HandOver counts them at
        // once. The icons start together, so the longest flight is the time to wait.
        for (int i = 0; i < Math.Min(rewards.Length, slots.Length); i++)
            longest = Math.Max(longest, ShowIcon(rewards[i], slots[i], start.Position));
        yield return Wait.Seconds(longest);
        if (chest.IsAlive()) chest.SceneObject.Destroy();
        yield return Wait.Seconds(WAIT_AFTER_SHOW_TIME);

        var brightening = StartRoutine(Brighten());
        int flying = 0;
        foreach (var reward in rewards)
        {
            flying++;
            // A reward without a flight lands inside this call, so flying may be back at 0 before
            // the loop below is reached.
            HandOver(reward, () => flying--);
        }
        while (flying > 0) yield return null;
        // Brighten ends by switching the background off. Without this wait it could do so after
        // the next round has begun to darken.
        yield return brightening;
    }

    /// <summary>A chest of many things gives them from below.</summary>
    private Puppet PutChestBelow(RewardGameNotification notification)
    {
        var chest = notification.DuplicateChest();
        // The chest gets its place back after the change of parent, which does not keep the world
        // position.
        var place = notification.GetRootTransform().Position;
        chest.Transform.SetParent(Transform, keepWorldPlace: false);
        chest.Transform.Position = place;
        float scale = chest.Transform.LocalScale.X;
        // Setup takes the final scale first and the starting scale second, so the chest grows from
        // its own scale to 1.5 times that.
        ScalerUI.Assign(SceneObject).Setup(chest.SceneObject, ChestGrowth * scale, scale).Time(MOVE_CHEST_BOTTOM_TIME).StartAnimation();
        Mover.Assign(SceneObject).Setup(chest.SceneObject, BottomChestSlot.Position).XY().Time(MOVE_CHEST_BOTTOM_TIME).StartAnimation();
        chest.Play("open", 1).TimeScale = ChestSpeed;
        return chest;
    }

    /// <returns>How long the icon is on its way.</returns>
    private float ShowIcon(MapReward reward, Transform slot, Vector3 from)
    {
        var icon = reward.Transform;
        (icon.LocalRotation, reward.SceneObject.Active) = (0, true);
        icon.SetParent(slot, keepWorldPlace: false);
        (icon.AnchorMin, icon.AnchorMax, icon.Pivot) = (RectTransform.Middle, RectTransform.Middle, RectTransform.Middle);
        // The glow has to be child 0, because HandOver removes it by that index.
        GlowParticle.Instantiate(icon).Transform.SetAsFirstSibling();
        // Set after the change of parent, so that the icon starts at the chest and not in its
        // slot.
        icon.Position = from;
        icon.LocalScale = new Vector3(reward.DefaultScale);
        // The time grows with distance towards 0.5 seconds: 1 unit or less gives 0, 2 units give
        // 0.25, 10 give 0.45.
        float time = FlightTime(icon.Position, slot.Position, FLYING_REWARD_TO_MIDDLE_TIME);
        SoundController.Say(Assets.Sounds.RewardAppears);
        ScalerUI.Assign(SceneObject).Setup(reward.SceneObject, reward.DefaultScale, FirstIcon * reward.DefaultScale).Time(time)
            .StartAnimation();
        Mover.Assign(SceneObject).Setup(reward.SceneObject, slot.Position).XY().Curved().Time(time).StartAnimation();
        return time;
    }

    /// <summary>What found no place to show itself, or no counter to fly to, counts at once.</summary>
    private void HandOver(MapReward reward, System.Action whenThere)
    {
        var target = MapUiController.instance?.GatherTarget(reward.TargetType);
        // The icon is inactive if it got no slot; the target is missing without a map controller
        // or a counter for this kind.
        if (!reward.SceneObject.Active || !target.IsAlive())
        {
            Land();
            return;
        }
        // Takes away the glow that ShowIcon put first, before the trail moves to that place.
        reward.Transform.GetChild(0).SceneObject.Destroy();
        var trail = TrailParticle.Instantiate(reward.Transform).Transform;
        trail.SetAsFirstSibling();
        trail.LocalScale = new Vector3(TrailScale);
        // A counter 2 units away would give 0.25 seconds and is raised to 0.32; one 100 units away
        // gives 0.495 and keeps it.
        float time = Math.Max(FlightTime(reward.Transform.Position, target.Position, FLYING_REWARD_TO_MIDDLE_TIME), MINIMAL_GATHER_TIME);
        ScalerUI.Assign(SceneObject).Setup(reward.SceneObject, SmallIcon * reward.DefaultScale, reward.DefaultScale).Time(time)
            .StartAnimation();
        var flight = Mover.Assign(SceneObject).Setup(reward.SceneObject, target).XY().Curved().Time(time);
        flight.OnAnimationEnd += _ =>
        {
            SoundController.Say(Assets.Sounds.RewardLand);
            // The counter may have gone during the flight. Then the bounce is left out, but the
            // reward still lands.
            if (target.IsAlive()) Scaler.Assign(SceneObject).Setup(target.SceneObject, 1, Bounce).Time(BounceTime).StartAnimation();
            Land();
        };
        flight.StartAnimation();

        void Land()
        {
            // IsEmpty reads this number, so it must fall once for each reward, whether it flew or
            // not.
            taken--;
            // Does nothing if the reward is no longer owed, for instance because its kind was
            // counted early, so no amount is released twice.
            Count(reward);
            reward.SceneObject.Destroy();
            whenThere();
        }
    }

    /// <summary>Near things are there at once, far ones take almost the longest time.</summary>
    private static float FlightTime(Vector3 from, Vector3 to, float longest) =>
        Math.Abs(longest - longest / Math.Max(Vector2.Distance(new Vector2(from.X, from.Y), new Vector2(to.X, to.Y)), 1));

    private IEnumerator Darken()
    {
        Background.SceneObject.Active = true;
        for (float alpha = 0; alpha < Darkness; alpha += DarkeningSpeed * Time.DeltaTime)
        {
            Shade(alpha);
            yield return null;
        }
        // The loop stops short of the full value, so this sets it exactly, whatever the frame
        // times were.
        Shade(Darkness);

        // After a popup it is dark already.
        void Shade(float alpha)
        {
            Background.Color = Background.Color.WithAlpha(alpha);
            // Passes on the progress from 0 to 1: an alpha of 0.34 is 0.34 / 0.68 = 0.5.
            if (PopupHost.instance is { } popups) Ui.LingeringVeil.GiveWay(popups.Transform, alpha / Darkness);
        }
    }

    private IEnumerator Brighten()
    {
        for (float alpha = Darkness; alpha > 0; alpha -= DarkeningSpeed * Time.DeltaTime)
        {
            Background.Color = Background.Color.WithAlpha(alpha);
            yield return null;
        }
        // The last shade may be a little above 0; switching the image off hides that rest and
        // frees the pointer again.
        Background.SceneObject.Active = false;
    }
}
