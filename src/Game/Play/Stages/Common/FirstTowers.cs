using Quellmarch.Army;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// Towers that guard one of the player's bases from the beginning: an entry in a story's settings. If there is no base, the player gets
/// one.
/// </summary>
public sealed class FirstTowers
{
    public CheckpointScript at = null!;

    /// <summary>The names of the towers' templates.</summary>
    public List<string> towers = [];

    public void Build(ArmyPlayerController player)
    {
        if (at == null) return; // the content check reports this
        var (refinery, own) = (GenericLogic.GetOrBuildRefinery(at), player.actionsConfiguration);
        foreach (var name in towers)
        {
            var tower = own == null ? null : own.playerConfigData.GetTemplate(name);
            if (refinery == null || tower == null || !GenericLogic.BuildTower(refinery, tower)) Log.Error($"There is no room for a \"{name}\" there", at);
        }
    }
}
