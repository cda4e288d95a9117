using Quellmarch.Engine;

namespace Quellmarch.Controls;

/// <summary>A key for an action, as it is stored. <see cref="Key.None"/>: the player wants none.</summary>
public sealed class HotkeyConfig
{
    public string actionName = "";
    public Key keyCode;
}

/// <summary>All that is stored.</summary>
public sealed class HotkeyConfigList
{
    public HotkeyConfig[]? list;
}
