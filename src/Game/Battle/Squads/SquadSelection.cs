using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Selects a squad, and sets whether the player can do so.</summary>
public static class SquadSelection
{
    extension(SquadBehaviour squad)
    {
        public void SelectSquad()
        {
            squad.SetSelected(true);
            if (squad.Order.Target == null) squad.ShowRallyFlag(looping: true); // the enemy is marked instead
        }

        public void UnselectSquad()
        {
            squad.SetSelected(false);
            squad.HideRallyFlag();
        }

        /// <summary>Clears the scene's selection if this squad is selected.</summary>
        public void UnselectFromBackground()
        {
            var background = UniqueGameObjects.GetGameBackgroundTouch();
            if (background != null && background.IsSelectedObject(squad.Object)) background.UnselectObject();
        }

        public bool IsSelectable() => squad.SelectScript == null || squad.SelectScript.Enabled;

        public void SetSelectable(bool selectable)
        {
            if (!selectable && squad.isSelected) squad.SetSelected(false);
            if (squad.SelectScript == null || squad.SelectScript.Enabled == selectable) return;
            squad.SelectScript.Enabled = selectable;
            foreach (var slot in squad.squadSlots)
                if (slot.unitScript != null) slot.unitScript.Selectable = selectable;
        }

        public bool CanBeTouched() => squad.IsSelectable() && !squad.IsTeleporting && squad.HasLivingUnits();

        public void DisableTouch() => Utils.SetComponentEnabled<BasicSpriteTouchBehaviour>(squad.Object, false);

        public void EnableTouch() => Utils.SetComponentEnabled<BasicSpriteTouchBehaviour>(squad.Object, true);
    }
}
