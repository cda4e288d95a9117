using Quellmarch.Army;
using Quellmarch.Engine;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>Towers that guard a base of the player from the beginning: an entry of a story's settings. Without a base he gets one there.</summary>
public sealed class FirstTowers
{
    public CheckpointScript at = null!;

    /// <summary>The names of their templates.</summary>
    public List<string> towers = [];

    public void Build(ArmyPlayerController player)
    {
        if (at == null) return; // the content check names it
        var (refinery, own) = (GenericLogic.GetOrBuildRefinery(at), player.actionsConfiguration);
        foreach (var name in towers)
        {
            var tower = own == null ? null : own.playerConfigData.GetTemplate(name);
            if (refinery == null || tower == null || !GenericLogic.BuildTower(refinery, tower)) Log.Error($"There is no room for a \"{name}\" there", at);
        }
    }
}
