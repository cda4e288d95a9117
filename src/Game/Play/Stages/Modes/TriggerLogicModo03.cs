using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>The ring of the sixth stage without a refinery. Each jar that breaks gives energy, and sends the swarm to the player's base.</summary>
public sealed class TriggerLogicModo03 : TriggerLogicCampaign
{
    [NameOf("object")] private const string Base = "ArmyDeployStructure", Laboratory = "Laboratory";
    [NameOf("wave")] private const string FirstRaid = "First raid", SecondRaid = "Second raid", LaterRaid = "Later raid";
    [NameOf("text")] private const string Scattered = "MODE_03_SCATTERED", NextSquad = "MODE_03_NEXT_SQUAD";
    [NameOf("text")] private const string Heard = "MODE_03_HEARD", OneLeft = "MODE_03_ONE_LEFT", LastStand = "MODE_03_LAST_STAND";

    private const float DefeatDelay = 3, ReadingDelay = 5; // seconds

    private const int Jars = 6;
    private const int Spilled = 30; // energy, enough for one squad

    private int broken;
    private int raidsSinceJar;

    public void Begin()
    {
        ShowJars();
        StageHint.Show(this, Scattered);
        Work.Call(this, ReadingDelay, () => StageHint.Show(this, NextSquad)); // it would cover the first one, which a soldier says
    }

    public void CountJar()
    {
        broken++;
        raidsSinceJar = 0;
        ShowJars();
        if (broken != Jars - 1) return;
        StageHint.Show(this, OneLeft);
        // Nobody shoots the last one without an order.
        foreach (var jar in LabBehaviour.GetNearbyEggSpawnerTargetables(Players.PLAYER_1, Vector2.Zero, float.MaxValue)) jar.isAutotargetable = false;
    }

    /// <summary>Each is stronger than the one before, until the next jar breaks. After the last jar, the swarm needs its strongest at the laboratory.</summary>
    public void SendRaid() => Get<StageWaves>()!.Send(broken == Jars ? FirstRaid : raidsSinceJar++ switch { 0 => FirstRaid, 1 => SecondRaid, _ => LaterRaid });

    /// <summary>Out of the damaged laboratory.</summary>
    public void SpillEnergy()
    {
        player!.GiveEnergyReward(Spilled);
        player.SpawnEnergyReward(SceneObject.Find(Laboratory)!.Transform.Position.ToVector2(), Spilled);
    }

    public void ExplainRaids() => StageHint.Show(this, Heard);

    public void AnnounceLastStand() => StageHint.Show(this, LastStand);

    protected override void Init()
    {
        base.Init();
        var health = SceneObject.Find(Base)!.Get<HealthBehaviour>()!;
        CreateDefeatConditionAlert(health);
        CreateDefeatConditionForObject(health, DefeatDelay);
    }

    private void ShowJars() => primaryMission.GetObjective(0).UpdateProgress(broken, Jars);
}
