using Quellmarch.Effects;

namespace Quellmarch.Toolbox;

/// <summary>Balls and sparks stream into the cannon while the boss charges it, faster and faster and from farther and farther away.</summary>
public sealed class BatteryBlastChargeBallController : Component
{
    /// <summary>Flattens the area in which a spark ends.</summary>
    private const float Flatness = 0.75f;

    private const float Reserve = 0.1f;

    public Template chargeBallScriptTemplate = null!;
    public Transform cannonPosition = null!;

    /// <summary>How many seconds a ball or a spark flies.</summary>
    public float time = 1.5f;

    public float startPositionRadius = 300;

    /// <summary>Degrees from one ball to the next.</summary>
    public float angle = 70;
    public float angleRange = 180;

    // The share of the radius for the first ball and for the last.
    public float offsetScale = 0.3f;
    public float maxOffsetScale = 2;

    // Seconds from one ball to the next.
    public float minCooldown = 0.5f;
    public float maxCooldown = 2;
    public float minParticlesCooldown = 0.05f;
    public float maxParticlesCooldown = 0.3f;

    public ProjectileParticleConfiguration particleConfiguration = new();

    /// <summary>How far from the cannon's center a spark ends.</summary>
    public Interval particleDestinationOffset = new();

    private readonly Accumulator cooldown = new(), particlesCooldown = new();
    private float currentAngle, currentOffsetScale, batteryBlastTime, currentBatteryBlastTime;
    private bool isActive;

    private Vector2 Cannon => cannonPosition.Position.ToVector2();

    private float Progress => Math.Min(currentBatteryBlastTime / batteryBlastTime, 1);

    public void Init(float batteryBlastTime)
    {
        this.batteryBlastTime = batteryBlastTime;
        currentBatteryBlastTime = 0;
        currentAngle = Rng.Value * 360;
        currentOffsetScale = offsetScale;
        cooldown.total = maxCooldown;
        cooldown.Deplete();
        particlesCooldown.total = maxParticlesCooldown;
        particlesCooldown.Deplete();
        particleConfiguration.fadeOutDelay = time - particleConfiguration.fadeOutTime;
        isActive = true;
    }

    /// <summary>Anything that is already flying still arrives.</summary>
    public void Stop() => isActive = false;

    protected override void OnPhysicsStep()
    {
        if (!isActive) return;
        cooldown.CallOnFull(Time.Delta, SpawnBall);
        particlesCooldown.CallOnFull(Time.Delta, SpawnSpark);
        currentBatteryBlastTime += Time.Delta;
        // The last ball has to arrive before the shot.
        if (batteryBlastTime <= currentBatteryBlastTime + time + Reserve) isActive = false;
    }

    private void SpawnBall()
    {
        currentAngle = (currentAngle + angle) % angleRange;
        var ball = PoolManager.Spawn(chargeBallScriptTemplate);
        var from = new Vector2(0, startPositionRadius).Rotate(float.DegreesToRadians(currentAngle - 90)) * currentOffsetScale + Cannon;
        if (ball != null) ball.Get<FellwrightBossChargeBallScript>()!.Init(from.X, from.Y, Cannon.X, Cannon.Y, time);
        currentOffsetScale = float.Lerp(offsetScale, maxOffsetScale, Progress);
        cooldown.total = float.Lerp(minCooldown, maxCooldown, 1 - Progress);
    }

    private void SpawnSpark()
    {
        particlesCooldown.total = float.Lerp(minParticlesCooldown, maxParticlesCooldown, 1 - Progress);
        var spark = ParticleSystem.Instance.Spawn(Object, Cannon.ToVector3(), -Vector3.UnitX, particleConfiguration, 1);
        if (spark == null) return;
        var to = Cannon + new Vector2(particleDestinationOffset.Random(), particleDestinationOffset.Random() * Flatness);
        Tween.MoveX(spark.Object, to.X, time);
        Tween.MoveY(spark.Object, to.Y, time);
        spark.TimeToLive = time;
    }
}
