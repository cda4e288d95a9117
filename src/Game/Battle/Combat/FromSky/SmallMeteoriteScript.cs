namespace Quellmarch.Combat;

/// <summary>A meteorite that breaks on impact and leaves a short fire.</summary>
public sealed class SmallMeteoriteScript : MeteoriteScript
{
    private Action breakDown = null!;

    public override void Init()
    {
        base.Init();
        SetAlpha(coolingGlow, 0);
        Work.Call(Object, 0.1f, breakDown);
    }

    public override void CoolDown() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        breakDown = BreakDown;
    }
}
