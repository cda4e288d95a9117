using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>The units that are sent when an event fires: the section "waves" of a story. A script can also send them by name.</summary>
[Requires(typeof(TriggerLogicCampaign))]
public sealed class StageWaves : Component, TriggerProcessorHandler
{
    public List<EventWaves> waves = [];

    private readonly Dictionary<string, SpawningEnemyGroup> attacks = [];
    private TriggerLogicCampaign director = null!;
    private TriggerProcessor? triggerProcessor;
    private string[] senders = []; // the events that send units

    public int AttackCount => senders.Length;

    public void Handle(TriggerEvent triggerEvent) => Send(triggerEvent.GetEventName());

    /// <summary>All units that an event has sent since its previous attack was beaten; null if it has never sent any.</summary>
    public SpawningEnemyGroup? GetAttack(string name) => attacks.GetValueOrDefault(name);

    /// <summary>Counts the attacks that have begun and of which nobody is left.</summary>
    public int CountBeaten()
    {
        var beaten = 0;
        foreach (var sender in senders)
            if (GetAttack(sender) is { } attack && !attack.IsAlive()) beaten++;
        return beaten;
    }

    public void Send(string name)
    {
        if (GetAttack(name) is not { } attack || !attack.IsAlive()) attacks[name] = attack = new SpawningEnemyGroup();
        foreach (var wave in waves)
        {
            if (wave.name != name) continue;
            foreach (var sending in wave.sendings)
                if (sending.IsDue) Send(sending, attack);
            foreach (var awakening in wave.awakenings) director.WakeUpFromList(awakening.Names, awakening.Zone);
        }
    }

    protected override void OnCreate()
    {
        director = Get<TriggerLogicCampaign>()!;
        senders = [.. waves.Select(static wave => wave.name).Distinct()];
        triggerProcessor = TriggerProcessorScript.GetTriggerProcessor();
    }

    protected override void OnEnable()
    {
        if (Exists(triggerProcessor)) triggerProcessor.RegisterHandler(this);
    }

    protected override void OnDisable()
    {
        if (Exists(triggerProcessor)) triggerProcessor.UnregisterHandler(this);
    }

    private void Send(WaveSending sending, SpawningEnemyGroup attack)
    {
        var names = sending.spawners.FindAll(static spawner => spawner != null).ConvertAll(static spawner => spawner.Object.Name);
        var spawner = director.randomActiveSpawnerId([.. names]);
        if (spawner == null) return;
        foreach (var order in WaveOrder.Read(sending.orders))
        {
            var pack = new SendPackParameter { pack = order.Name, packId = order.Number, pathId = order.Path, patrolId = sending.Zone, group = sending.group };
            var formation = new SendFormationParameter { formationId = order.Name, path = order.Path, patrolZoneId = sending.Zone };
            if (order.Kind == WaveOrder.Wait) director.SpawnerDelayPack(spawner, order.Number);
            else if (order.Kind == WaveOrder.Formation) director.SendFormation(spawner, formation, attack);
            else director.SendPatrol(spawner, pack, order.Kind == WaveOrder.SpecialPack, attack);
        }
    }
}

public sealed class EventWaves
{
    /// <summary>The name of the event that sends the units.</summary>
    public string name = "";
    public List<WaveSending> sendings = [];
    public List<WaveAwakening> awakenings = [];
}

/// <summary>The packs that one spawner queues.</summary>
public sealed class WaveSending
{
    /// <summary>One of these is picked at random from those that are alive.</summary>
    public List<Spawner> spawners = [];

    /// <summary>Only sent while all units in the first list are alive and all in the second are gone.</summary>
    public List<Spawner> alive = [], fallen = [];

    /// <summary>Only sent while all switches in the first list are on and all in the second are off.</summary>
    public List<SwitchableScript> open = [], shut = [];

    /// <summary>The zone that the units guard.</summary>
    public PatrolZoneBehaviourBase? to;

    /// <summary>The group in which conditions count the units; 0 for none.</summary>
    public int group;
    public string orders = "";

    public string Zone => to == null ? "" : to.Object.Name;

    public bool IsDue => alive.TrueForAll(Stands) && !fallen.Exists(Stands) && open.TrueForAll(IsOn) && !shut.Exists(IsOn);

    private static bool Stands(Spawner nest) => nest != null && nest.IsAlive();

    private static bool IsOn(SwitchableScript bridge) => bridge != null && bridge.state == SwitchState.TurnedOn;
}

/// <summary>Units that lie around as boulders until the event wakes them.</summary>
public sealed class WaveAwakening
{
    public List<FellwrightGrimcrusherStoneActionScript> sleepers = [];

    /// <summary>The zone that they guard once awake.</summary>
    public PatrolZoneBehaviourBase? to;

    public string Zone => to == null ? "" : to.Object.Name;

    public string[] Names => [.. sleepers.Where(static sleeper => sleeper != null).Select(static sleeper => sleeper.Object.Name)];
}

/// <summary>
/// One word of a spawner's queue. Raid/0 is the pack "Raid" on path 0, Raid is the same pack without a path, fWedge/0 is the formation
/// "Wedge", and w180 waits for 180 frames at 30 a second. Packs can also be named by their number: p7/0 is pack 7, s0 is special pack 0.
/// </summary>
public readonly record struct WaveOrder(char Kind, int Number, int Path, string Name = "")
{
    public const char Pack = 'p', SpecialPack = 's', Formation = 'f', Wait = 'w';

    public static IEnumerable<WaveOrder> Read(string orders) =>
        orders.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ReadWord).Where(static order => order != null).Select(static order => order!.Value);

    /// <summary>The first word that makes no sense; null if all of them do.</summary>
    public static string? FindMistake(string orders) =>
        orders.Split(' ', StringSplitOptions.RemoveEmptyEntries).FirstOrDefault(static word => ReadWord(word) == null);

    private static WaveOrder? ReadWord(string word)
    {
        var isPack = char.IsUpper(word[0]);
        var (kind, parts, path) = (isPack ? Pack : word[0], (isPack ? word : word[1..]).Split('/'), Utils.NO_PATH);
        if (kind is not (Pack or SpecialPack or Formation or Wait) || parts.Length > (kind == Wait ? 1 : 2)) return null;
        if (parts.Length == 2)
        {
            if (!uint.TryParse(parts[1], out var given)) return null;
            path = (int)given;
        }
        if (isPack || kind == Formation) return parts[0].Length > 0 ? new WaveOrder(kind, 0, path, parts[0]) : null;
        return uint.TryParse(parts[0], out var number) ? new WaveOrder(kind, (int)number, path) : null;
    }
}
