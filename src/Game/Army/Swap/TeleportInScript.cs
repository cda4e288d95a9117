using Quellmarch.Engine;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>Beams a unit in, which is hidden until then.</summary>
public class TeleportInScript : TeleportObject
{
    private const int FramesBeforeArrival = 11;

    private float spawnDelay;

    /// <summary>To be called before its first frame. The unit comes after so many seconds, at the earliest as soon as the beam can bring it.</summary>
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
