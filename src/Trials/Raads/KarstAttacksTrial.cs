/*
 * Steps through a list of boss places, with one boss fighting at a time against a group of
 * soldiers. GoOn removes the current boss, switches to the next place and starts Begin, which
 * spawns the boss and activates him once his portal is ready. The buttons added in OnStart act on
 * the current place or on the soldiers.
 */
using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Makes Karst use the attacks that he only has at one of his places, for each place.</summary>
internal sealed class KarstAttacksTrial : Component, RaadBossStage
{
    /// <summary>All of them are at the same position, surrounded by soldiers.</summary>
    public RaadBossPositionScript[] places = [];
    public SceneObject men = null!;

    /// <summary>Replaces the Rarozira.</summary>
    public TargetableBehaviour bait = null!;

    /// <summary>Fights without him when it is switched on.</summary>
    public SceneObject hand = null!;

    public RaadBossFightView panel = null!;
    public Template pullBomb = null!;

    private readonly List<Vector3> starts = [];
    /// <summary>
    /// No place yet, so the first GoOn has nothing to remove and goes to place 0. Boss can't be
    /// read before that.
    /// </summary>
    private int current = -1;

    public TargetableBehaviour Rarozira => bait;

    public RaadBossScript Boss => places[current].raadBoss;

    public void GoOn()
    {
        if (current >= 0)
        {
            Boss.DestroyBoss();
            places[current].Object.SetActive(false);
        }
        // Starts over after the last one: with three places 0, 1, 2, 0.
        current = (current + 1) % places.Length;
        places[current].Object.SetActive(true);
        Boss.SetFightView(panel);
        Work.Start(this, Begin(places[current]));
    }

    protected override void OnStart()
    {
        // Noted before the fight moves anyone. Gather relies on the children keeping this number
        // and order.
        for (var i = 0; i < men.Transform.ChildCount; i++) starts.Add(men.Transform.Child(i).Position);
        panel.Show();
        TrialColumn.Add(this, new Vector2(-64, 0), ("Next place", GoOn), ("Gather", Gather), ("Pull bomb", Pull), ("Stun him", Stun),
            ("Hand", () => hand.SetActive(!hand.ActiveSelf)));
        GoOn();
    }

    private static IEnumerator<Wait> Begin(RaadBossPositionScript place)
    {
        place.GoToPosition();
        place.SpawnBoss();
        // The boss may only be activated once this obstacle is on, which takes some frames after
        // spawning.
        yield return Wait.Until(() => place.raadBoss.portalNavObstacle.ActiveSelf);
        place.ActivateBoss();
    }

    private void Gather()
    {
        for (var i = 0; i < starts.Count; i++) men.Transform.Child(i).Place(starts[i]);
    }

    /// <summary>No attack uses this bomb yet.</summary>
    public void Pull()
    {
        var bomb = PoolManager.Spawn(pullBomb)!;
        bomb.Transform.Place(men.Transform.Position);
        var load = bomb.Get<RaadBossAttackBomb>()!;
        // Equal limits make the damage exactly 200.
        load.Configure(["Soldiers"], new Damage { minDamage = 200, maxDamage = 200, rangeType = RangeType.Area, areaDamageRange = 60 });
        load.DoEffect();
    }

    public void Stun() => ModifierUtils.AddModifier<BaseStunModifier>(Boss.Object, "trial", static stun => stun.Configure(null, 8));
}
