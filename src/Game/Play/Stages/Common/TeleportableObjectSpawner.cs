using Quellmarch.Effects;

namespace Quellmarch.Stages;

/// <summary>Beams objects of one kind into a stage, for example command points.</summary>
public sealed class TeleportableObjectSpawner(Template objectTemplate, EffectsController effectsController)
{
    private const float Delay = 1; // seconds

    /// <summary>Beams the object to the position of the active object with this name.</summary>
    public void TeleportInLocation(string referenceObject) => TeleportInLocation(SceneObject.Find(referenceObject)!.Transform.Position.ToVector2());

    public void TeleportInLocation(float x, float y) => TeleportInLocation(new Vector2(x, y));

    public void TeleportInLocation(Vector2 position)
    {
        var spawned = PoolManager.Spawn(objectTemplate);
        if (spawned == null) return; // the scene is already ending
        spawned.Transform.Place(position.ToVector3());
        var teleport = effectsController.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ShowTarget);
        spawned.SetActive(false);
        teleport.TeleportIn(spawned, Delay, withEffect: true);
    }
}
