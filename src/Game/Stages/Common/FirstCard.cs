using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>A card about something new that the player has from the beginning: an entry of a story's settings.</summary>
public sealed class FirstCard
{
    [NameOf("notification")] public string card = "";

    /// <summary>Seconds.</summary>
    public float delay;
}
