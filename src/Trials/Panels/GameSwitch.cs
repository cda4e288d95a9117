using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Removes the enemies and everything that the stage does from a battle, and can restore exactly that.</summary>
internal sealed class GameSwitch
{
    private readonly List<TargetableBehaviour> enemies = [];
    private readonly List<Spawner> spawners = [];
    private readonly List<TriggerLogic> directors = [];
    private readonly List<TriggerEvent> events = [];
    private bool isStopped;

    public void Toggle(DebugPanelButton button)
    {
        if (!isStopped)
        {
            enemies.AddRange(UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1));
            SceneObject.FindAll(spawners);
            SceneObject.FindAll(directors);
            SceneObject.FindAll(events);
        }
        Set(enemies);
        Set(spawners);
        Set(directors);
        Set(events);
        isStopped = !isStopped;
    }

    private void Set<T>(List<T> components) where T : Component
    {
        DebugPanelScript.SetObjectsActive(components, isStopped);
        if (isStopped) components.Clear();
    }
}
