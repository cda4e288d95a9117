using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Pilots whom trials place as squads, without a mecha that they have lost.</summary>
internal static class TrialPilots
{
    private const string Mecha = "MechaShellstorm";
    private const float Delay = 5; // seconds

    /// <summary>Each pilot in the scene soon calls a mecha and jumps into it.</summary>
    public static void CallMechas()
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squads = new List<SquadBehaviour>();
        SceneObject.FindAll(squads);
        foreach (var squad in squads)
        {
            squad.SpawnUnits();
            squad.Init();
            foreach (var slot in squad.squadSlots)
            {
                var call = slot.unit!.Get<MechaPilotCallMechaActionBehaviour>()!;
                call.mechaSquadToCall = player.GetSquadTemplate(Mecha);
                call.Init(Delay);
            }
        }
    }
}
