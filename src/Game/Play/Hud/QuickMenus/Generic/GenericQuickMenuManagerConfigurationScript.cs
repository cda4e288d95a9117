using Quellmarch.Engine.Content;

namespace Quellmarch.Hud;

/// <summary>Gives a selectable object a menu of its own.</summary>
public sealed class GenericQuickMenuManagerConfigurationScript : Component
{
    /// <summary>A <see cref="GenericQuickMenuActionAdapter"/> that carries out the actions.</summary>
    public Component adapter = null!;

    public List<GenericQuickMenuActionConfiguration> actionConfigurations = [];

    public GenericQuickMenuActionAdapter? Adapter => adapter as GenericQuickMenuActionAdapter;
}

/// <summary>One button.</summary>
public sealed class GenericQuickMenuActionConfiguration
{
    /// <summary>The adapter identifies the button by this key.</summary>
    public string actionKey = "";

    /// <summary>One of the positions for which the generic menu has a button.</summary>
    public int buttonPosition;

    [NameOf("sprite")] public string mainSprite = "";
    public int cost;

    /// <summary>0 for an action without levels.</summary>
    public int maxLevel;
    public int currentLevel;
    public bool disabled;
    public bool locked;
}
