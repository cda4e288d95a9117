using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Teleports a unit out, and leaves its sprite transparent.</summary>
public sealed class TeleportOutScript : TeleportObject
{
    private bool teleportingToSwap;

    /// <summary>Has to be called before the first frame. In a swap, the person inside the armor stays behind.</summary>
    public void TeleportOut(SceneObject? unit, bool teleportingToSwap)
    {
        SetUnit(unit);
        this.teleportingToSwap = teleportingToSwap;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Tween.Alpha(decal, 0, Frames(3)).Delay(Frames(7));
        Flash(2, 5);
        if (unitSprite != null) unitSprite.SetAlpha(0);
        if (teleportingToSwap && unitTeleport != null && unitTeleport.unitObject is { Exists: true } soldier) FadeIn(soldier, 1, Frames(16));
        Work.Call(Object, startDelay + Frames(3), ShowSecondEffect);
        Work.Call(Object, Frames(28), Complete);
    }
}
