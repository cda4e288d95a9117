using Quellmarch.Controls;
using Quellmarch.Scripting;

namespace Quellmarch.Bosses;

// The boss's arrival: the ground bursts along its way, the camera follows, and the boss breaks through its crystal beside the base.
public partial class TriggerLogicFellwrightBoss
{
    // Seconds.
    private const float ZoomTime = 3, BackTime = 2, DelayAfterBlast = 1.6f, PauseAfterStomp = 0.2f, LastShakePause = 0.375f, TimeToAppear = 1, TimeToRise = 3;

    /// <summary>The time between two bursts at each place, used when the bursts' own delay is negative.</summary>
    private static readonly float[] stompDelays = [0.75f, 0.25f, 0.2f];

    public ShakeCameraParameters bossTravelShakeCameraParameters = new() { time = 5 };

    private readonly List<FellwrightStompAreaCinematic> stompPositions = [];

    /// <summary>Only needed for the first arrival. After that, it comes by itself.</summary>
    public void ActivateBoss(float initialDelay = 0)
    {
        if (!bossControllerObject.ActiveSelf && fellwrightBossConfiguration != null) Work.Start(this, LocationInitialCinematic(initialDelay, 0));
    }

    /// <summary>For testing a place without playing those before it.</summary>
    protected void SkipTo(int location)
    {
        CurrentLocation = location;
        MoveBossToCurrentLocation();
    }

    protected void MoveBossToCurrentLocation(float initialDelay = 0)
    {
        if (bossController.Health.IsAlive()) Work.Start(this, LocationInitialCinematic(initialDelay, DelayAfterBlast));
    }

    protected virtual IEnumerator<Wait> LocationInitialCinematic(float initialDelay, float delayAfterCameraMovement)
    {
        var isFirst = IsInitialLocation;
        var stompDelay = stompDelays[Math.Min(CurrentLocation, stompDelays.Length - 1)];
        SetPlayerWatching(true);
        if (initialDelay > 0) yield return Wait.Seconds(initialDelay);

        Location.cinematicVision.Enabled = true;
        var zoom = UniqueGameObjects.GetWorldCamera()!.Zoom;
        if (isFirst) scrollManager.TweenCameraPositionAndZoom(Location.View, scrollManager.maxZoomFactor, ZoomTime);
        else scrollManager.TweenCameraPosition(bossLocations[CurrentLocation - 1].View, round: true, BackTime, Easing.QuadOut);
        yield return Wait.Seconds(isFirst ? ZoomTime : BackTime);
        if (delayAfterCameraMovement > 0) yield return Wait.Seconds(delayAfterCameraMovement);

        CollectStomps();
        if (!isFirst) bossController.StartTraveling(stompPositions.Sum(static stomp => stomp.stompDelay));
        FollowStomps(stompDelay);
        foreach (var stomp in stompPositions)
        {
            stomp.Explode(stomp.Transform.Position.X, stomp.Transform.Position.Y, FellwrightBossDecalDamage.Medium);
            ShakeAt(stomp.Transform.Position, isFirst ? 2 : 1);
            var pause = stomp.stompDelay < 0 ? stompDelay * Rng.Range(0.5f, 1.25f) : stomp.stompDelay;
            if (pause > 0) yield return Wait.Seconds(pause);
        }
        for (var i = 0; i < 2 && !isFirst; i++)
        {
            ShakeAt(Location.Transform.Position, 1);
            yield return Wait.Seconds(LastShakePause);
        }
        bossController.PlayPreBreakCrystalSound(Location.Transform.Position.ToVector2());
        yield return Wait.Seconds(isFirst ? 0.5f : 1);
        if (GenericLogic.IsGameFinished || !bossController.Health.IsAlive()) yield break; // he may have died on his way

        bossControllerObject.SetActive(true);
        bossController.InitLocation(Location.Transform.Position, fellwrightBossConfiguration!, CurrentLocation, Location.bossCrystal, Location.stompAttacks);
        var vision = Location.cinematicVision;
        Work.Call(this, TimeToRise, () => vision.Enabled = !bossController.Health.IsAlive()); // his death has to stay visible
        yield return Wait.Seconds(TimeToAppear);
        if (bossFightView != null) bossFightView.Object.SetActive(true);
        SetPlayerWatching(false);
        if (isFirst) scrollManager.SetZoomFactor(zoom, BackTime, block: false, Easing.QuadOut, delay: 0);
        if (bossFightView != null) bossFightView.SetHudAnimationEnabled(false);
    }

    /// <summary>Hides the HUD and blocks the controls until the player gets them back.</summary>
    protected static void SetPlayerWatching(bool watching)
    {
        if (watching)
        {
            CinematicHelperMethods.HideHud(0.3f);
            CinematicHelperMethods.BlockInput();
            return;
        }
        CinematicHelperMethods.ShowHud();
        CinematicHelperMethods.UnblockInput();
    }

    private void CollectStomps()
    {
        stompPositions.Clear();
        foreach (var place in Location.initialCinematicStomps.Transform.GetChildren(false))
            if (place.Object.Get<FellwrightStompAreaCinematic>() is { } stomp) stompPositions.Add(stomp);
    }

    /// <summary>The camera moves from one burst to the next, and returns after the last one.</summary>
    private void FollowStomps(float stompDelay)
    {
        var time = stompPositions.Where(static stomp => stomp.stompDelay > 0).Sum(static stomp => stomp.stompDelay + PauseAfterStomp);
        if (time <= 0) time = (stompDelay + PauseAfterStomp) * stompPositions.Count;
        var delay = 0f;
        foreach (var stomp in stompPositions)
        {
            if (!stomp.moveCameraToThisPosition) continue;
            var (place, seconds) = (stomp.Transform.Position.ToVector2(), stomp.cameraMovementTime);
            Work.Call(this, delay, () => MoveCamera(place, seconds, Easing.QuadInOut));
            delay += seconds;
        }
        var end = Location.View;
        if (delay > 0) Work.Call(this, delay, () => MoveCamera(end, Math.Max(time - delay, 0), Easing.QuadOut));
        else MoveCamera(end, time, Easing.QuadInOut);

        // If the stage has ended in the meantime, the camera stays where the reason is shown.
        void MoveCamera(Vector2 there, float seconds, Easing easing)
        {
            if (!GenericLogic.IsGameFinished) scrollManager.TweenCameraPosition(there, round: true, seconds, easing);
        }
    }

    private void ShakeAt(Vector3 place, float strength)
    {
        var shake = bossTravelShakeCameraParameters;
        shake.magnitude *= strength;
        scrollManager.ShakeCamera(shake, place);
        bossController.PlayUndergroundMoveSound(place.ToVector2());
    }
}
