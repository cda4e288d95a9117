using System.Numerics;
using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Lets Karst do at each of his places what he does only there.</summary>
internal sealed class KarstAttacksTrial : Component
{
    /// <summary>All at the same spot, and the men around it.</summary>
    public SceneObject[] places = [];
    public SceneObject men = null!;

    /// <summary>Fights without him, when it is switched on.</summary>
    public SceneObject hand = null!;

    public RaadBossFightView panel = null!;
    public Template pullBomb = null!;

    private readonly List<Vector3> starts = [];
    private int current = -1;

    public RaadBossScript Boss => places[current].GetInChildren<RaadBossScript>(includeInactive: true)!;

    public void GoOn()
    {
        if (current >= 0)
        {
            Boss.DestroyBoss();
            places[current].SetActive(false);
        }
        current = (current + 1) % places.Length;
        places[current].SetActive(true);
        Boss.SetFightView(panel);
        places[current].GetInChildren<RaadBossPortalModel>()!.Spawn(() => Boss.Spawn(current + 1));
        Work.Start(this, Begin(Boss));
    }

    protected override void OnStart()
    {
        for (var i = 0; i < men.Transform.ChildCount; i++) starts.Add(men.Transform.Child(i).Position);
        panel.Show();
        TrialColumn.Add(this, new Vector2(-64, 0), ("Next place", GoOn), ("Gather", Gather), ("Pull bomb", Pull), ("Stun him", Stun),
            ("Hand", () => hand.SetActive(!hand.ActiveSelf)));
        GoOn();
    }

    /// <summary>When he has risen.</summary>
    private static IEnumerator<Wait> Begin(RaadBossScript boss)
    {
        yield return Wait.Until(() => boss.portalNavObstacle.ActiveSelf);
        boss.Activate();
    }

    private void Gather()
    {
        for (var i = 0; i < starts.Count; i++) men.Transform.Child(i).Place(starts[i]);
    }

    /// <summary>Nobody throws one yet.</summary>
    public void Pull()
    {
        var bomb = PoolManager.Spawn(pullBomb)!;
        bomb.Transform.Place(men.Transform.Position);
        var load = bomb.Get<RaadBossAttackBomb>()!;
        load.Configure(["Soldiers"], new Damage { minDamage = 200, maxDamage = 200, rangeType = RangeType.Area, areaDamageRange = 60 });
        load.DoEffect();
    }

    public void Stun() => ModifierUtils.AddModifier<BaseStunModifier>(Boss.Object, "trial", static stun => stun.Configure(null, 8));
}
