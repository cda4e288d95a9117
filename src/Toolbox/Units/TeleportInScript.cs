using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Teleports a hidden unit in.</summary>
public sealed class TeleportInScript : TeleportObject
{
    private const int FramesBeforeArrival = 11;

    private float spawnDelay;

    /// <summary>Has to be called before the first frame. The unit arrives after this many seconds, or as soon as the effect allows it.</summary>
    public void TeleportIn(SceneObject? unit, float delay)
    {
        SetUnit(unit);
        spawnDelay = Math.Max(0, delay - Frames(FramesBeforeArrival));
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (unitSprite != null) unitSprite.SetAlpha(0);
        FadeIn(decal, 3, startDelay);
        var start = spawnDelay + startDelay;
        Work.Call(Object, start + Frames(4), ShowSecondEffect);
        Work.Call(Object, start + Frames(6), () => Flash(4, 10, Complete));
        Work.Call(Object, start + Frames(12), ShowUnit);
    }

    private void ShowUnit()
    {
        ReturnArmour();
        if (unitSprite != null) unitSprite.SetAlpha(1);
    }
}
