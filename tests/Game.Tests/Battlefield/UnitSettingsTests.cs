namespace Quellmarch.Game.Tests.Battlefield;

/// <summary>The settings that units actually receive.</summary>
public sealed class UnitSettingsTests
{
    public UnitSettingsTests()
    {
        _ = new Field();
        GameSettings.currentGameSettings = GameSettings.CreateGameSettings();
    }

    [Fact]
    public void Every_entry_with_health_makes_a_unit_without_complaint()
    {
        var errors = new List<string>();
        Action<LogEntry> note = e => errors.Add(e.Message);
        Log.Written.Add(note);
        var settings = GameSettings.currentGameSettings;
        var (units, walkers) = (0, 0);
        foreach (var key in settings.GetKeys()!)
        {
            if (settings.GetValueType(key) != ConfigurationValueType.Configuration) continue;
            var entry = settings.GetConfiguration(key);
            if (!entry.HasValue("health") || entry.GetValueType("health") != ConfigurationValueType.Configuration) continue;
            var unit = Field.AddUnit(Players.PLAYER_1, fill: t =>
            {
                t.Object.Add<GameSettingsConfigurationScript>().configurationKey = key;
                t.Object.Add<ArmorBehaviour>();
                t.Object.Add<MovementBehaviour>();
                t.Object.Add<StunActionScript>();
            });
            units++;
            if (!unit.health!.IsFull()) errors.Add($"{key} is not at full health");
            if (entry.HasValue("movement") && unit.Get<MovementBehaviour>()!.speed > 0) walkers++;
        }
        Log.Written.Remove(note);
        Assert.Empty(errors);
        Assert.True(units > 0 && walkers > 0, $"{units} units, {walkers} of them walk");
    }
}
