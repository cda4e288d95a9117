using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Her death hurts the enemies around her. With an upgrade, there is a chance that she respawns in half the time.</summary>
public partial class HeroShatraScript : Component
{
    private const float LuckyRespawnFactor = 0.5f;

    /// <summary>The damage of the explosion.</summary>
    [Setting("deathExplosionDamage?")] public Damage damage = new();

    public SpriteAnimator animator = null!;
    public RespawnActionScript respawn = null!;

    /// <summary>The clip of her death. The explosion happens at its event.</summary>
    [NameOf("clip")] public string clipName = "";

    [NameOf("player")] public List<string> targetTeams = [];

    private Clip? clip;
    [Setting("specialStats1Respawn.enabled", false)] private bool specialRespawnTimeEnabled;
    [Setting("specialStats1Respawn.chance")] private int specialRespawnChance;
    [Setting("respawnTime")] private float originalRespawnTime;

    /// <summary>The chance is rolled at every event of her clips. The last roll before she returns counts.</summary>
    public virtual void HandleDeathAnimEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (ReferenceEquals(clip, this.clip)) Work.Start(this, OnDeathEvent());
        if (specialRespawnTimeEnabled) EvaluateRespawnSpecial();
    }

    public virtual IEnumerator<Wait> OnDeathEvent()
    {
        yield return Wait.Frame;
        Utils.DoDamage(null, Transform.Position.ToVector2().ToVector3(), new DamageParameter { targetPlayers = targetTeams, damage = damage });
    }

    public void EvaluateRespawnSpecial() =>
        respawn.GetCooldown().total = originalRespawnTime * (Rng.Range(1, 101) <= specialRespawnChance ? LuckyRespawnFactor : 1);

    protected override void OnCreate()
    {
        clip = SpriteCache.Instance.GetAnimation(clipName);
        animator.FrameEvent.Add(HandleDeathAnimEvent);
    }

    protected override void OnDestroy() => animator.FrameEvent.Remove(HandleDeathAnimEvent);
}
