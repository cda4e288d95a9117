using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Squads;

/// <summary>
/// The teleport effects with which members of a squad arrive and leave. Each of them shows either a whole unit or one of its sprites.
/// </summary>
internal sealed class SquadBeams
{
    private readonly SquadBehaviour squad;
    private readonly List<SceneObject> beamed = [];
    // Each effect with its callback, which receives the teleported unit, or null if that no longer exists.
    private readonly List<(PoolableStructReference<TeleportEffectScript> Beam, Action<SceneObject?> Done)> running = []; // of the last teleport
    private readonly Action<TeleportEffectScript> onCompleted;

    public SquadBeams(SquadBehaviour squad) => (this.squad, onCompleted) = (squad, Finish);

    /// <summary>Returns false if there is nothing to teleport. Then the unit has already arrived.</summary>
    public bool BeamIn(SceneObject unit, float delay, bool withEffect, Action<SceneObject?> arrived)
    {
        CollectBeamed(unit);
        for (var i = 0; i < beamed.Count; i++)
        {
            var effect = Create(arrived, isFirst: i == 0);
            if (squad.multipleSpritesTeleport)
            {
                effect.isBig = true;
                effect.SetTargetLayerBehaviour(unit.Get<LayerBehaviour>());
                effect.SetRaysEnabled(i == 0);
            }
            effect.EventTeleportEffectSwitch.Add(ShowTarget);
            effect.TeleportIn(beamed[i], delay, withEffect);
            beamed[i].SetActive(false);
        }
        return beamed.Count > 0;
    }

    /// <summary>Returns false if there is nothing to teleport. Then the unit has already left.</summary>
    public bool BeamOut(SceneObject unit, float delay, Action<SceneObject?> left)
    {
        CollectBeamed(unit);
        for (var i = 0; i < beamed.Count; i++)
        {
            var effect = Create(left, isFirst: i == 0);
            effect.EventTeleportEffectSwitch.Add(TeleportEffectScript.HideTarget);
            effect.TeleportOut(beamed[i], delay);
        }
        return beamed.Count > 0;
    }

    /// <summary>Stops all effects, including their pending events.</summary>
    public void End()
    {
        foreach (var (beam, _) in running)
            beam.Reference?.DestroyTeleport();
        Forget();
    }

    /// <summary>Lets the effects continue, but ignores their results.</summary>
    public void Forget() => running.Clear();

    private static void ShowTarget(TeleportEffectScript effect)
    {
        var target = effect.GetEffectTarget();
        if (target == null) return;
        target.SetActive(true);
        target.GetInChildren<Sprite>()?.SetAlpha(1);
    }

    /// <summary>Collects the unit or its sprites, or nothing if it has no picture to teleport.</summary>
    private void CollectBeamed(SceneObject unit)
    {
        beamed.Clear();
        if (squad.multipleSpritesTeleport) beamed.AddRange(unit.AddComponentIfNotExist<SquadUnitTeleportCacheScript>().CacheSprites());
        else if (TeleportEffectScript.CanBeBeamed(unit)) beamed.Add(unit);
    }

    private TeleportEffectScript Create(Action<SceneObject?> done, bool isFirst)
    {
        running.RemoveAll(static beam => beam.Beam.Reference == null);
        var effect = PoolManager.Spawn(squad.teleportEffectTemplate!)!.Get<TeleportEffectScript>()!;
        running.Add((new PoolableStructReference<TeleportEffectScript>(effect), done));
        if (isFirst) effect.EventTeleportEffectCompleted.Add(onCompleted);
        return effect;
    }

    // The squad and its members may have been pooled and reused before an effect ends.
    private void Finish(TeleportEffectScript effect)
    {
        var index = running.FindIndex(beam => beam.Beam.Reference == effect);
        if (index >= 0) running[index].Done(effect.GetTargetOwner());
    }
}
