using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Settings;

public sealed class ConfigurationDeliveryTests
{
    private readonly List<LogEntry> errors = [];

    public ConfigurationDeliveryTests()
    {
        Log.ErrorsAreFatal = false;
        GameLoop.Reset();
        GameSettings.currentGameSettings = GameSettings.CreateGameSettings();
        Log.Written.Add(entry =>
        {
            if (entry.Level == LogLevel.Error) errors.Add(entry);
        });
    }

    internal sealed class Receiver : Component, IConfigurationReceiver
    {
        public float Health;
        public void OnConfiguration(Configuration configuration) => Health = configuration.GetConfiguration("health").GetFloat("health");
    }

    internal sealed class Failing : Component, IConfigurationReceiver
    {
        public void OnConfiguration(Configuration configuration) => configuration.GetInt("absent");
    }

    internal sealed class Stage : Component, IStageSettings
    {
        public Configuration GetStageGameSettings()
        {
            var settings = GameSettings.CreateGameSettings();
            settings.SetValue("mineral_drone.health.health", 5f);
            return settings;
        }
    }

    private static Template Unit(string key) => Template.Build("unit", o =>
    {
        o.Add<GameSettingsConfigurationScript>().configurationKey = key;
        o.Add<Failing>();
        o.Add<Receiver>();
    });

    [Fact]
    public void One_receiver_that_fails_does_not_silence_the_rest()
    {
        Assert.Equal(1200, Unit("mineral_drone").Instantiate().Get<Receiver>()!.Health);
        Assert.Equal("Failed to configure", errors[0].Message);
        Assert.Contains("absent", errors[1].Message);
    }

    [Fact]
    public void An_unknown_entry_configures_nothing()
    {
        Assert.Equal(0, Unit("no.such").Instantiate().Get<Receiver>()!.Health);
        Assert.Empty(errors);
    }

    [Fact]
    public void The_whole_scene_reads_the_stages_own_tree()
    {
        Receiver unit = null!, redirected = null!;
        Scenes.Register("stage", () =>
        {
            unit = Unit("mineral_drone").Instantiate().Get<Receiver>()!;
            redirected = Unit("caustic_geiser").Instantiate().Get<Receiver>()!;
            var redirect = new SceneObject("redirect").Add<GameSettingsOverrideScript>();
            redirect.configurationKey = "mineral_drone";
            redirect.gameSettingsConfiguration = redirected.Get<GameSettingsConfigurationScript>()!;
            new SceneObject("installer").Add<ForceStageConfigurationScript>();
            new SceneObject("director").Add<Stage>();
        });
        Scenes.Load("stage");
        GameLoop.Run(1);
        Assert.Equal((5f, 5f), (unit.Health, redirected.Health));
    }

    [Fact]
    public void Only_the_factions_present_are_loaded()
    {
        new SceneObject("Gaar").Add<PlayerControllerBase>().race = PlayerRace.Gaar;
        var keys = GameSettings.CreateGameSettings().GetKeys()!;
        Assert.Contains("special_worm", keys); // belongs to nobody
        Assert.DoesNotContain(keys, static key => key.StartsWith("fellwright_", StringComparison.Ordinal) || key.StartsWith("raad_", StringComparison.Ordinal));
        Assert.Equal(170, GameSettings.currentGameSettings.GetConfigurationFromPath("player.energy", null)!.GetFloat("startEnergy"));
    }
}
