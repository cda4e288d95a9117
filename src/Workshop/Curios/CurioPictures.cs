using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Curios;

/// <summary>Things hidden in the stages for the player to find, by planet: figures that do something when they are clicked.</summary>
public sealed class CurioPictures(string sheet, IReadOnlyList<Effect> curios) : IPictureSource
{
    private readonly EffectPictures pictures = new(sheet, curios);

    public static IReadOnlyList<CurioPictures> Sources { get; } =
    [
        new("curios_fellwright", [.. HelpfulWorm.All, .. WoundedSoldier.All, .. Captains.All, .. Monkeys.All, .. Guests.First, .. LarvaHunters.All]),
        new("curios", [.. Toys.All]), // on more than one planet
        new("curios_peripheral", [.. Guests.Second]),
        new("curios_raad", [.. Gems.All, .. Guests.Machine]),
    ];

    public IEnumerable<string> DrawsWith => ["Effects", "Figures"];

    public IEnumerable<Picture> Pictures() => pictures.Pictures();

    public IEnumerable<Clip> Clips() => pictures.Clips();
}
