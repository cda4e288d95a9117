using Quellmarch.Bosses;
using Quellmarch.Controls;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>The whole fight against Clerk Zero. He comes when he is called.</summary>
public sealed partial class ClerkZeroArena : TriggerLogicCampaign
{
    private const float SecondsToHim = 1, AfterFall = 3;

    private static readonly Vector2 belowHim = new(0, 8);
    private static readonly Vector2[] besideHero = [new(-110, 0), new(110, 0), new(0, -80)];

    /// <summary>Switched off at the beginning.</summary>
    public SceneObject boss = null!;

    public Template bossFightView = null!;
    public Template dialog = null!;

    /// <summary>The object with the button that calls him.</summary>
    public SceneObject bell = null!;

    /// <summary>The squads at the hero's side.</summary>
    public List<SquadType> squads = [];

    private bool hasFallen;

    /// <summary>Null until he has been called.</summary>
    public EnemyPeripheralBossAI? Clerk { get; private set; }

    public void CallBoss()
    {
        if (Clerk != null) return;
        bell.SetActive(false);
        boss.SetActive(true);
        if (!boss.ActiveSelf) return; // something is missing, and an error has already been logged
        Clerk = boss.Get<EnemyPeripheralBossAI>()!;
        Clerk.controller.JoinHud(bossFightView, dialog);
        Clerk.EventThirdStateCompleted.Add(_ => Work.Start(this, Win()));
        Clerk.controller.ArriveToFight();
        UniqueGameObjects.GetScrollManager()?.CenterOn(boss.Transform.Position.ToVector2() - belowHim, SecondsToHim, block: false);
    }

    protected override void Init()
    {
        var start = SceneObject.Find("HeroStartPosition")!.Transform.Position.ToVector2();
        base.Init();
        for (var i = 0; i < squads.Count; i++) player!.SpawnSquad(squads[i], start + besideHero[i % besideHero.Length]);
        if (UniqueGameObjects.GetDebugPanel() is { Exists: true } panel) AddTo(panel);
    }

    private IEnumerator<Wait> Win()
    {
        hasFallen = true;
        yield return Wait.While(() => Clerk!.IsCinematic); // otherwise the notice would cover his death
        MissionsManager.GetMainMission().MarkObjectiveDone(0);
        yield return Wait.Seconds(AfterFall);
        GenericLogic.Victory();
    }
}
