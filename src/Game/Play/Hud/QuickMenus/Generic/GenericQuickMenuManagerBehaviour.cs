namespace Quellmarch.Hud;

/// <summary>A menu whose buttons are defined by the selected object, in a <see cref="GenericQuickMenuManagerConfigurationScript"/>.</summary>
public sealed class GenericQuickMenuManagerBehaviour : ObjectQuickMenuManagerBehaviour
{
    /// <summary>Buttons that the object doesn't define are cleared, because they may still belong to the previous object.</summary>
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
