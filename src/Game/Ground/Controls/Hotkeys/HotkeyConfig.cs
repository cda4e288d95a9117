namespace Quellmarch.Controls;

/// <summary>The stored key of an action. <see cref="Key.None"/> means that the player removed it.</summary>
public sealed class HotkeyConfig
{
    public string actionName = "";
    public Key keyCode;
}

/// <summary>Everything that is stored about keys.</summary>
public sealed class HotkeyConfigList
{
    public HotkeyConfig[]? list;
}
