using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The pictures and texts of a difficulty.</summary>
public sealed class DifficultyButtonConfiguration
{
    public GameDifficulty difficulty;
    [NameOf("text")] public string nameKey = "", descriptionKey = "";
    [NameOf("sprite")] public string image = "";

    /// <summary>Displayed instead of the description while it is locked.</summary>
    [NameOf("text")] public string lockedKey = "";
}
