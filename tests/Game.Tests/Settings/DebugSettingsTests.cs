using Quellmarch.Army;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Settings;
using Quellmarch.Structures;

namespace Quellmarch.Game.Tests.Settings;

public class DebugSettingsTests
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

        DebugSettings.SetPlayerEnergyMultiplier(1);
        DebugSettings.SetMultipleSelectionTouchAreaMultiplier(1);
    }
}
