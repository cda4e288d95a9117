using Quellmarch.Combat;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Command;

/// <summary>A squad that was sent against the structure on a control point goes on to the point when the structure has fallen.</summary>
internal static class PointCapture
{
    private const float Nearby = 60; // from the center of the point, which the squad captures from there

    private static readonly List<RangeAttack> weapons = [];

    extension(SquadBehaviour squad)
    {
        /// <summary>Has to be called in every physics step, because the squad stays as long as it has somebody to shoot at.</summary>
        public void GoOnTo(CheckpointScript point)
        {
            var isFree = point.IsActiveAndEnabled && point.NotControlled;
            if (isFree && squad.IsFighting()) return;
            squad.Order.Next = null;
            if (!isFree) return; // somebody else was faster
            var center = point.Transform.Position.ToVector2();
            var way = squad.rallyPoint - center;
            var place = center + way * Math.Min(1, Nearby / Math.Max(1, way.Length()));
            squad.GoTo(RoomBesideSquads.Find(squad, UnitMovementControllerTouchBehaviour.AdjustPositionToWorld(squad, place)), showFeedback: true);
        }

        private bool IsFighting()
        {
            foreach (var slot in squad.squadSlots)
                if (slot.unit != null && slot.unit.ActiveInScene && HasSomebodyToShootAt(slot.unit)) return true;
            return false;
        }
    }

    /// <summary>Some have several weapons, and use one of them at a time.</summary>
    private static bool HasSomebodyToShootAt(SceneObject unit)
    {
        if (unit.Get<ActionGenericAttackScript>() is { isActive: true }) return true; // a ray
        weapons.Clear();
        unit.GetAll(weapons);
        return weapons.Exists(static weapon => weapon.GetAttackTarget().GetTarget() is { } enemy && enemy.IsAlive());
    }
}
