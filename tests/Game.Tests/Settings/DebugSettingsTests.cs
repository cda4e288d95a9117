using Quellmarch.Developer;

namespace Quellmarch.Game.Tests.Settings;

public sealed class DebugSettingsTests
{
    [Fact]
    public void A_changed_multiplier_reaches_what_is_in_the_scene()
    {
        GameLoop.Reset();
        var source = new SceneObject("source").Add<EnergySourceScript>();
        var player = new SceneObject("Player").Add<ArmyPlayerController>();
        DebugSettings.SetPlayerEnergyMultiplier(1.5f);
        DebugSettings.SetMultipleSelectionTouchAreaMultiplier(3);
        Assert.Equal((1.5f, 3f), (source.energyExtractionMultiplier, player.multipleSelectionTouchAreaMultiplier));

        source.energyExtractionMultiplier = 7;
        DebugSettings.SetPlayerEnergyMultiplier(1.5f); // no change, so nothing is touched
        Assert.Equal(7, source.energyExtractionMultiplier);

    }

    [Fact]
    public void A_new_world_knows_nothing_of_the_last_one()
    {
        DebugSettings.ARMY_HEALTH_MULTIPLIER = 2;
        Utils.RATE_FIND_TARGETS_TIME = 5;
        PrepoolScript.prePoolActive = false;
        var settings = GameSettings.currentGameSettings;
        GameLoop.Reset();
        Assert.Equal((1f, 0.5f, true), (DebugSettings.ARMY_HEALTH_MULTIPLIER, Utils.RATE_FIND_TARGETS_TIME, PrepoolScript.prePoolActive));
        Assert.NotSame(settings, GameSettings.currentGameSettings);
    }
}
