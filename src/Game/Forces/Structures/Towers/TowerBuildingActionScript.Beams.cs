using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

// Each sprite of the tower has its own teleport effect; the first one reports the end.
public partial class TowerBuildingActionScript
{
    private int life; // detects effects that outlast the current use of the tower

    public override void Sell()
    {
        TellSold();
        isActive = false;
        if (targetable != null) targetable.SetNotSelectable();
        EndFight();
        if (Holder is { Exists: true } holder) holder.Object.SetActive(false);
        if (teleportOutAnimation && Beam(beamsIn: false, Leave, GiveHolderBack)) return;
        GiveHolderBack();
        Leave();
    }

    /// <summary>The light takes a while, and is still there when the tower is gone.</summary>
    private void EndFight()
    {
        if (targetable != null) targetable.CanAttack = false;
        if (health != null) health.Enabled = false;
        if (Exists(actions)) actions.StopRunningAction(this);
    }

    /// <summary>Null if the place no longer exists or has a different tower.</summary>
    private TowerHolderScript? Holder => tower == null ? null : tower.GetTowerHolder();

    private void GiveHolderBack()
    {
        var holder = Holder;
        if (holder == null) return;
        holder.Object.SetActive(true);
        holder.EnableHolder();
    }

    private void Leave() => PoolManager.ReturnToPoolOrDestroy(Object);

    /// <summary>Returns false if such effects aren't available.</summary>
    private bool Beam(bool beamsIn, Action completed, Action? switched = null)
    {
        var world = UniqueGameObjects.GetWorld();
        if (modelSprites.Count == 0 || world == null || world.EffectsController == null) return false;
        for (var i = 0; i < modelSprites.Count; i++)
        {
            var part = modelSprites[i].Object;
            var effect = world.EffectsController.CreateTeleportBig();
            effect.SetTargetLayerBehaviour(Get<LayerBehaviour>());
            effect.EventTeleportEffectSwitch.Add(InThisLife(() => part.SetActive(beamsIn)));
            if (i == 0)
            {
                if (switched != null) effect.EventTeleportEffectSwitch.Add(InThisLife(switched));
                effect.EventTeleportEffectCompleted.Add(InThisLife(completed));
            }
            if (beamsIn) effect.TeleportIn(part, 0, withEffect: true);
            else effect.TeleportOut(part, 0);
        }
        if (beamsIn)
            foreach (var sprite in modelSprites) sprite.Object.SetActive(false);
        return true;
    }

    private Action<TeleportEffectScript> InThisLife(Action action)
    {
        var now = life;
        return _ =>
        {
            if (now == life) action();
        };
    }
}
