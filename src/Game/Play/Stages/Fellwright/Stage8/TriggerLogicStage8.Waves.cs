using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

// The enemies that accompany Old Grumble, depending on his place and on how often he has been up or hidden there. The story says which ones they are.
public sealed partial class TriggerLogicStage8
{
    [NameOf("event")] private const string OnTime = "TimeTriggerInit", EachMinute = "EachMinute";
    [NameOf("event")] private const string NorthUnderFire = "North base under fire", HelpForNorth = "HelpForNorthBase";
    [NameOf("object")] private const string NorthBase = "Checkpoint2";
    [NameOf("event")] private const string Up1 = "Place1Up", Up2 = "Place2Up";
    [NameOf("event")] private const string Hidden11 = "Place1Hidden1", Hidden12 = "Place1Hidden2", Hidden14 = "Place1Hidden4";
    [NameOf("event")] private const string Hidden21 = "Place2Hidden1", Hidden22 = "Place2Hidden2", Hidden23 = "Place2Hidden3";
    [NameOf("event")] private const string Hidden31 = "Place3Hidden1", Hidden32 = "Place3Hidden2";

    private const float BossCardDelay = 2, LongNotice = 20; // seconds

    private const int MostGuards = 10;
    private const float GuardedRange = 350;

    private int lastLocation = -1;

    /// <summary>
    /// Only while the boss stays hidden. The number of guards is limited, so that they don't pile up while the player is busy elsewhere.
    /// </summary>
    [TriggerEventHandler(OnTime)]
    public void OnMinute(TriggerEvent time)
    {
        if (IsInitialLocation && BossIsHidden && CountGuards() <= MostGuards) Send(EachMinute);
    }

    /// <summary>Its walls take a while, and nobody else would come meanwhile. When the player owns it, its attackers need no help.</summary>
    [TriggerEventHandler(NorthUnderFire)]
    public void OnNorthUnderFire(TriggerEvent damage)
    {
        var isTheirs = SceneObject.Find(NorthBase)!.Get<CheckpointScript>()!.currentPlayer == Players.PLAYER_1;
        if (isTheirs && CountGuards() <= MostGuards) Send(HelpForNorth);
    }

    public override void OnBossShown(FellwrightBossController controller)
    {
        BattleNotices.Withdraw(hidingNotice);
        CommonGameLogicObjects.SetSpawnersEnabled(true); // the film of his arrival isn't quite over yet
        if (IsLastStand) controller.ForceBlast(fellwrightBossConfiguration!.locationConfigurations[CurrentLocation].minHealthBlastTime);
        if (lastLocation == CurrentLocation) return;
        lastLocation = CurrentLocation;
        if (nextBase is { Exists: true } mark) mark.Hide();
        nextBase = null;
        if (IsInitialLocation) NotificationsManager!.ShowNotification("fellwright_boss", BossCardDelay);
        if (CurrentLocation < 2) Send(IsInitialLocation ? Up1 : Up2);
    }

    public override void OnBossHidden(FellwrightBossController controller)
    {
        BattleNotices.Tell(NotificationType.None, Hides, NothingHurtsHim, float.MaxValue, ref hidingNotice);
        var wave = (CurrentLocation, controller.CurrentCycle) switch
        {
            (0, 0) => Hidden11,
            (0, 1) => Hidden12,
            (0, 3) => Hidden14,
            (1, 0) => Hidden21,
            (1, 1) => Hidden22,
            (1, 2) => Hidden23,
            (2, 0) => Hidden31,
            (2, 1) => Hidden32,
            _ => null,
        };
        if (wave == Hidden32)
            MissionsManager.SetMainMissionNotificationDuration(LongNotice);
        if (wave != null) Send(wave);
    }

    private int CountGuards()
    {
        var north = bossLocations[0].blastCenterReferenceObject.Transform.Position;
        return world!.GetPlayerUnits(Players.PLAYER_1).Count(enemy => enemy.targetType == TargetType.Unit && enemy.IsAlive()
            && Utils.IsInRange(north.ToVector2(), enemy.GetPosition(), 0, GuardedRange));
    }

    private void Send(string wave) => Get<StageWaves>()!.Send(wave);
}
