using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>A card that introduces something the player has from the beginning: an entry in a story's settings.</summary>
public sealed class FirstCard
{
    [NameOf("notification")] public string card = "";

    /// <summary>Seconds.</summary>
    public float delay;
}
