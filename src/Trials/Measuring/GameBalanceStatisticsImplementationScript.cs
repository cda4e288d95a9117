using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Storage;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// Records the state of a battle every two seconds, and at each event of its story. At the end of the battle, everything is written to a
/// file beside the stored settings.
/// </summary>
internal sealed class GameBalanceStatisticsImplementationScript : Component, TriggerProcessorHandler
{
    private const string FileName = "data-session-{0}-{1}.json";
    private const int KeptFiles = 20;

    private static readonly JsonSerializerOptions format = new() { IncludeFields = true, Converters = { new LongNumbers() } };

    private readonly Accumulator saveStateCooldown = new() { total = 2 };
    private readonly List<GameBalanceStatisticsData> allData = [];
    private TriggerProcessor? triggerProcessor;
    private WorldView? worldView;
    private string sessionName = "";
    private float sessionTime;

    public void SetSessionName(string name) => sessionName = name;

    public void Handle(TriggerEvent triggerEvent) => SaveCurrentState(triggerEvent.GetEventName());

    public void SaveTimeState() => SaveCurrentState(null);

    public void SaveCurrentState(string? eventName)
    {
        if (worldView == null) return;
        var energy = worldView.GetEnergy(Players.PLAYER_0);
        var player = worldView.GetArmyValue(Players.PLAYER_0);
        allData.Add(new GameBalanceStatisticsData
        {
            time = MathF.Round(sessionTime),
            eventName = eventName,
            playerEnergyTotal = energy.total,
            playerEnergyCurrent = energy.current,
            playerCommandPointsTotal = player.totalCommandPoints,
            playerCommandPointsCurrent = player.currentCommandPoints,
            playerArmyValue = player.armyValue,
            squadsByType = worldView.GetSquadsView(Players.PLAYER_0).squadsByType,
            enemyArmyValue = worldView.GetArmyValue(Players.PLAYER_1).armyValue,
        });
    }

    protected override void OnCreate()
    {
        triggerProcessor = TriggerProcessorScript.GetTriggerProcessor();
        Object.Add<LoadingSceneHandlerScript>().EventSceneUnloaded.Add(WriteFile);
    }

    protected override void OnEnable()
    {
        if (Exists(triggerProcessor)) triggerProcessor.RegisterHandler(this);
    }

    protected override void OnStart()
    {
        var world = UniqueGameObjects.GetWorld();
        if (world != null) worldView = new WorldView(world);
    }

    protected override void OnPhysicsStep()
    {
        sessionTime += Time.Delta;
        if (saveStateCooldown.IsDue(Time.Delta)) SaveTimeState();
    }

    protected override void OnDisable()
    {
        if (Exists(triggerProcessor)) triggerProcessor.UnregisterHandler(this);
    }

    // Whatever goes wrong here, the player must be able to leave the battle.
    private void WriteFile()
    {
        try
        {
            var json = JsonSerializer.Serialize(allData, format);
            if (EngineLog.IsLogEnabled) EngineLog.Log(json);
            var name = string.Format(FileName, sessionName.Replace('/', '-'), DateTime.Now.Ticks / TimeSpan.TicksPerMillisecond);
            File.WriteAllText(System.IO.Path.Combine(DataFolder.Path, name), json);
            Log.Info("Saving data statistics to file " + name);
            DeleteOldFiles();
        }
        catch (Exception e) { Log.Exception(e, Object); }
    }

    private static void DeleteOldFiles()
    {
        var files = new DirectoryInfo(DataFolder.Path).GetFiles(string.Format(FileName, "*", "*"));
        foreach (var old in files.OrderByDescending(static file => file.LastWriteTimeUtc).Skip(KeptFiles)) old.Delete();
    }

    /// <summary>Writes all the digits that a number has in the game.</summary>
    private sealed class LongNumbers : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => (float)reader.GetDouble();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) => writer.WriteNumberValue((double)value);
    }
}
