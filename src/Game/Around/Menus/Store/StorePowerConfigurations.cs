using Quellmarch.Engine.Content;

namespace Quellmarch.Menus;

/// <summary>The pictures of the powers in the store.</summary>
public sealed class StorePowerConfigurations : DataAsset
{
    public List<StorePowerIcon> powerIcons = [];

    public StorePowerIcon? GetPower(string key) => powerIcons.Find(power => string.Equals(power.key, key, StringComparison.OrdinalIgnoreCase));
}

public sealed class StorePowerIcon
{
    public string key = "";

    /// <summary>Next to the name.</summary>
    [NameOf("sprite")] public string icon = "";

    /// <summary>Shows the power in use.</summary>
    [NameOf("sprite")] public string polaroid = "";

    /// <summary>On the card.</summary>
    [NameOf("sprite")] public string storeBigIcon = "";
}
