using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A stage without a mission, a beginning or an end. It has one squad, and attacks wherever the squad goes.</summary>
internal sealed class TriggerLogicTemplate : TriggerLogicCampaign
{
    private const int FirstSquad = 5; // the index in the player's list of squads

    [NameOf("object")]
    private const string North = "Ext", South = "Ext1", FirstZone = "PatrolZone2", Gate = "Checkpoint", Mine = "Checkpoint1", Pass = "Checkpoint2";

    private static readonly Vector2 start = new(-568, 350);

    [TriggerEventHandler("AreaTriggerZona1")]
    public void OnFirstZone(TriggerEvent reached)
    {
        Send(North, 1, FirstZone);
        Send(South, 1, Gate, path: 1);
    }

    [TriggerEventHandler("AreaTriggerZona2")]
    public void OnSecondZone(TriggerEvent reached)
    {
        Send(North, 1, FirstZone);
        Send(North, 1, Mine, path: 0);
        Send(South, 2, Mine, path: 1);
    }

    /// <summary>The attacks get stronger with each state.</summary>
    public void setLevelState(LevelState state)
    {
        if (state == levelState || state < levelState && state != LevelState.Init) return;
        levelState = state;
        PackLevel = state switch
        {
            LevelState.Init => 0,
            LevelState.Action => PackLevel + 1,
            LevelState.Unfold => PackLevel - 1,
            _ => PackLevel + 2,
        };
    }

    public void checkLevelState()
    {
        if (isCheckpointConquered(Pass)) setLevelState(LevelState.Unfold);
    }

    // Replaces everything that other stages do.
    protected override void OnStart()
    {
        world = UniqueGameObjects.GetWorld();
        player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        RegisterPlaces();
        packs = Object.Add<PackLoaderBehaviour>();
        packs.LoadPacks(packsFileName, packsSpecialFileName);
        GenericLogic.SpawnSquad(start, start, FirstSquad, doTeleportAnimation: true);
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "the next act: later attacks are stronger, or weaker", () => setLevelState(levelState == LevelState.Finale ? LevelState.Init : levelState + 1));
        keys.Released(Key.Alpha2, "the act that unfolds, once the pass is taken", checkLevelState);
    }

    private void Send(string spawner, int pack, string zone, int path = Utils.NO_PATH) =>
        SendPatrol(spawner, new SendPackParameter { packId = pack, pathId = path, patrolId = zone });
}
