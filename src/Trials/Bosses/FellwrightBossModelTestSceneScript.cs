using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Old Grumble's figure without his AI.</summary>
internal sealed class FellwrightBossModelTestSceneScript : BaseTestSceneScript
{
    private const float FlightTime = 1.5f;

    public FellwrightBossModelViewImpl bossModel = null!;

    // Seconds.
    public float stompChargeTime = 3;
    public float blastChargeTime = 2;

    public Template blastProjectileTemplate = null!;
    public Template bombProjectileTemplate = null!;

    /// <summary>Where both attacks land.</summary>
    public SceneObject targetReference = null!;

    public bool startHidden = true;

    private readonly AttackTarget attackTarget = new();

    protected override void OnStart()
    {
        base.OnStart();
        if (startHidden) bossModel.SetHidden();
        Keys.Released(Key.Alpha1, "he goes", () => bossModel.Hide());
        Keys.Released(Key.Alpha2, "he comes", () => bossModel.Show());
        Keys.Released(Key.Alpha3, "he throws a bomb", () => bossModel.FireBomb(start => Fire(bombProjectileTemplate, start)));
        Keys.Released(Key.Alpha4, "he stomps with his left", () => bossModel.LeftHandStompAttack(stompChargeTime, TellDamage, null));
        Keys.Released(Key.Alpha5, "he stomps with his right", () => bossModel.RightHandStompAttack(stompChargeTime, TellDamage, null));
        Keys.Released(Key.Alpha6, "he blasts", () => bossModel.BlastAttack(blastChargeTime, start => Fire(blastProjectileTemplate, start)));
        Keys.Released(Key.Alpha7, "he dies", () => bossModel.Death());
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
