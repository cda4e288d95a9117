using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>What a difficulty looks like and says of itself.</summary>
public sealed class DifficultyButtonConfiguration
{
    public GameDifficulty difficulty;
    [NameOf("text")] public string nameKey = "", descriptionKey = "";
    [NameOf("sprite")] public string image = "";

    /// <summary>Instead of the description while it can't be chosen.</summary>
    [NameOf("text")] public string lockedKey = "";
}
