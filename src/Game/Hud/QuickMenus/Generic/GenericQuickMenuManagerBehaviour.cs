namespace Quellmarch.Hud;

/// <summary>Its buttons are described by the selected object, in a <see cref="GenericQuickMenuManagerConfigurationScript"/>.</summary>
public class GenericQuickMenuManagerBehaviour : ObjectQuickMenuManagerBehaviour
{
    /// <summary>Buttons for which the object has no entry forget the object before.</summary>
    public void Bind(GenericQuickMenuManagerConfigurationScript offered)
    {
        foreach (var action in actions)
        {
            var entry = offered.actionConfigurations.Find(entry => entry.buttonPosition == action.GetButtonPosition());
            action.Enabled = entry != null;
            if (action is GenericQuickMenuActionScript generic) (generic.configuration, generic.adapter) = (entry, entry == null ? null : offered.Adapter);
            SetActionButtonEnabled(action, entry != null);
        }
    }
}
