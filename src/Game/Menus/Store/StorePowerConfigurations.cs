using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Menus;

/// <summary>How the powers look in the store.</summary>
public sealed class StorePowerConfigurations : DataAsset
{
    public List<StorePowerIcon> powerIcons = [];

    public StorePowerIcon? GetPower(string key) => powerIcons.Find(power => string.Equals(power.key, key, StringComparison.OrdinalIgnoreCase));
}

public sealed class StorePowerIcon
{
    public string key = "";

    /// <summary>Beside its name.</summary>
    [NameOf("sprite")] public string icon = "";

    /// <summary>The power at work.</summary>
    [NameOf("sprite")] public string polaroid = "";

    /// <summary>On its card.</summary>
    [NameOf("sprite")] public string storeBigIcon = "";
}
