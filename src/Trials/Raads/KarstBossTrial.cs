using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Gives Karst the same commands as his stage.</summary>
internal sealed class KarstBossTrial : Component
{
    private const float Wound = 5000;

    public RaadBossScript boss = null!;
    public RaadBossPortalModel portal = null!;
    public RaadBossFightView panel = null!;

    protected override void OnStart()
    {
        boss.SetFightView(panel);
        panel.Show();
        boss.EventBossDeath.Add(portal.Open);
        boss.EventBossPreRespawn.Add(portal.Alert);
        boss.EventBossRespawn.Add(portal.Close);
        var health = boss.Get<HealthBehaviour>()!;
        TrialColumn.Add(this, new Vector2(-64, 0),
            ("Spawn", () => portal.Spawn(() => boss.Spawn(1))),
            ("Activate", boss.Activate),
            ("Wound", () => health.doDamage(new DamageData { damage = Wound })),
            ("Kill", health.Kill),
            ("No way back", boss.DisableRespawn),
            ("Destroy", boss.DestroyBoss),
            ("Last death", boss.PlayDeathAnimation));
    }
}
