namespace Quellmarch.Bosses;

/// <summary>A laser that gives a warning while it fills up. When it is fired, it burns everyone on its line.</summary>
public sealed class RaadBossPowerLaserAttackScript : RaadBossPowerAttack
{
    public RaadBossLaserModelScript laserModel = null!;
    public RaadBossLaserAttackDamageScript laserDamage = null!;

    public override void Spawn() => laserModel.Spawn();
    public override void OnStartLoading() => laserModel.WarningOn();
    public override void OnStopLoading() { }
    public override float GetAttackDuration() => 0;
    public override void SetHidden(bool hidden) => laserModel.SetHidden(hidden);

    public override void DoAttack()
    {
        laserDamage.TurnOn();
        laserModel.Shoot();
    }

    public override void DestroyPower()
    {
        laserDamage.TurnOff();
        laserModel.TurnOff();
    }

    protected override void OnCreate()
    {
        laserModel.EventShootCompleted.Add(HandleShootCompleted);
        laserDamage.Configure(laserModel.rayEndPosition);
    }

    private void HandleShootCompleted()
    {
        DestroyPower();
        EventDoAttackCompleted.Raise(this);
    }
}
