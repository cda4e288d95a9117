using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>Wakes a grimcrusher that sleeps as a boulder. It goes to a zone, along a path if one is given.</summary>
public sealed class TriggerWakeUpGrimcrusherAction : TriggerAction
{
    public FellwrightGrimcrusherStoneActionScript? grimcrusher;

    /// <summary>The lane of the path.</summary>
    public int subpathIndex;
    public SendPackParameter parameter = new();

    public override string ActionName => grimcrusher == null
        ? "Wake Grimcrusher(not configured)" : $"wake grimcrusher({parameter.patrolId}, to patrolzone:{grimcrusher.Object.Name})";

    public override bool Perform()
    {
        if (grimcrusher == null) return GiveUp("Grimcrusher");
        grimcrusher.WakeUp(parameter.patrolId, 0);
        if (parameter.pathId == Utils.NO_PATH) return true;
        var path = UniqueGameObjects.GetWorld()!.GetPath(parameter.pathId);
        var follow = grimcrusher.Get<FollowPathBehaviour>();
        if (path == null || follow == null) return GiveUp("Path");
        follow.SetNavigator(new SubpathNavigator(path.GetSubpath(subpathIndex), parameter.pathId));
        return true;
    }
}
