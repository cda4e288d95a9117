using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// The barrier that blows up, and the hero who waits behind it.
public sealed partial class TriggerLogicStage1
{
    [NameOf("object")] public const string Barrier = "ArmyStage1Barrier";
    [NameOf("sound")] private const string HeroReports = "ArmyHeroMarineDeploy";
    [NameOf("text")] private const string ToBarrier = "NOTICE_TO_BARRIER_TITLE", BlastingIt = "NOTICE_TO_BARRIER_DESCRIPTION";

    // Seconds.
    private const float BlastDelay = 0.5f, BarrierFade = 0.1f, BarrierStands = 0.7f, HeroMarkDelay = 3, BetweenAttacks = 8, ReadingTime = 5;

    private static readonly (float Delay, Vector2 Place)[] blasts = [(0, new(-205, -55)), (0.2f, new(-110, -55)), (0.3f, new(-40, -55))];

    private Notification barrierNotice; // the squads walk there without an order, which would otherwise look like a mistake

    public void ExplodeRocks(Vector3 place) => RockBlast.Explode(this, rockExplosionTemplate, smokeExplosionTemplate, place);

    /// <summary>The player sees the hero, and can lead him from now on.</summary>
    [TriggerEventHandler("VisionTriggerObjectiveActivateHero", 1)]
    public void OnHeroFound(TriggerEvent found)
    {
        BattleNotices.Withdraw(barrierNotice);
        if (heroSquad != null) WakeHero(heroSquad);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1FellwrightSound", "Combat1");
        PoliteCamera.Offer(this, SceneObject.Find(HeroPlace)!.Transform.Position.ToVector2(), ViewTime);
        HideCurrentObjectiveIndicator();
        isHeroFound = true;
        StopSpawner(North);
        GenericLogic.GroupAllLeftoverEnemies(BesideHero); // otherwise they would wait in the gap for the squads that come later
        var attack = new SpawningEnemyGroup();
        Send(North, HeroFound, BesideHero, 0, attack);
        SpawnerDelayPackFloat(North, BetweenAttacks);
        Send(North, Crowd, BesideHero, 0, attack);
        SpawnerDelayPackFloat(North, BetweenAttacks);
        Send(North, Plagues, BesideHero, 0, attack);
        currentAttack = attack;
        CreateCallbackOnEnemyGroupDeath("Hero", attack, MarkCrystals); // now the player can move on
        Work.Call(this, LongestSearch, MarkCrystals); // a single straggler must not keep the player from seeing the way
        HeroDeployTutorialLogic();
    }

    private void WakeHero(HeroSquadBehaviour hero)
    {
        hero.SetShown(true);
        hero.SetSelectable(true);
        hero.SelectHero(justHighlight: true);
        new AudioHandlerSoundGroup(HeroReports).Play(hero.Transform);
        if (heroPortrait == null) return;
        heroPortrait.SetActive(true);
        if (heroPortrait.Get<HeroPortrait>() is { } portrait)
        {
            portrait.DisableRecallPermanently();
            portrait.DisableAllPowers();
        }
        var view = heroPortrait.Get<HideableView>();
        if (!Exists(view)) return;
        view.Hide(0);
        view.Show();
    }

    private void OpenBarrier()
    {
        PoliteCamera.Offer(this, SceneObject.Find(BarrierView)!.Transform.Position.ToVector2(), ViewTime);
        Work.Call(this, BlastDelay, () =>
        {
            explosionSound.Play();
            if (SceneObject.Find(Barrier) is { } barrier)
                Tween.Alpha(barrier, 0, BarrierFade).Delay(BarrierStands).OnComplete(PoolManager.ReturnToPoolOrDestroy, barrier);
            foreach (var (delay, place) in blasts) Work.Call(this, BlastDelay + delay, () => ExplodeRocks(place.ToVector3()));
            Work.Call(this, BlastDelay + HeroMarkDelay, ShowWayToHero);
        });
    }

    /// <summary>Shows the player where the hero is waiting. The swarm comes from the other side.</summary>
    private void ShowWayToHero()
    {
        if (isHeroFound || primaryMission.GetCurrentObjectiveIndex() != objectiveActivateHero) return;
        if (!IsIndicatorShown) ShowIndicator(SceneObject.Find(HeroPlace)!, primaryMission.GetCurrentObjective());
        currentAttack = new SpawningEnemyGroup();
        Send(North, Scouts, BesideBarrier, group: currentAttack);
        SpawnerDelayPackFloat(North, BetweenAttacks);
        Send(North, Crowd, BesideBarrier, group: currentAttack);
        SpawnerDelayPackFloat(North, BetweenAttacks);
        Send(North, Plagues, BesideBarrier, group: currentAttack);
    }
}
