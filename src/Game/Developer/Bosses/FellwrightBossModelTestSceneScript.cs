using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Old Grumble's figure without his mind: 1 hides it, 2 shows it, 3 throws, 4 and 5 stomp, 6 blasts and 7 dies.</summary>
internal sealed class FellwrightBossModelTestSceneScript : BaseTestSceneScript
{
    private const float FlightTime = 1.5f;

    public FellwrightBossModelViewImpl bossModel = null!;

    // Seconds
    public float stompChargeTime = 3;
    public float blastChargeTime = 2;

    public Template blastProjectileTemplate = null!;
    public Template bombProjectileTemplate = null!;

    /// <summary>Where both land.</summary>
    public SceneObject targetReference = null!;

    public bool startHidden = true;

    private readonly AttackTarget attackTarget = new();

    protected override void OnStart()
    {
        base.OnStart();
        if (startHidden) bossModel.SetHidden();
    }

    protected override void OnFrame()
    {
        if (Input.Released(Key.Alpha1)) bossModel.Hide();
        if (Input.Released(Key.Alpha2)) bossModel.Show();
        if (Input.Released(Key.Alpha3)) bossModel.FireBomb(start => Fire(bombProjectileTemplate, start));
        if (Input.Released(Key.Alpha4)) bossModel.LeftHandStompAttack(stompChargeTime, TellDamage, null);
        if (Input.Released(Key.Alpha5)) bossModel.RightHandStompAttack(stompChargeTime, TellDamage, null);
        if (Input.Released(Key.Alpha6)) bossModel.BlastAttack(blastChargeTime, start => Fire(blastProjectileTemplate, start));
        if (Input.Released(Key.Alpha7)) bossModel.Death();
    }

    private void TellDamage() => Log.Info("Hand damage!!", this);

    private void Fire(Template template, Vector3 start)
    {
        var projectile = PoolManager.Spawn(template);
        if (projectile == null) return;
        var target = targetReference.Transform.Position with { Z = 0 };
        attackTarget.SetTargetPosition(target);
        var arc = projectile.Get<ParabolaBehaviour>()!;
        arc.t1 = FlightTime;
        arc.Fire(start, target, attackTarget);
    }
}
