namespace Quellmarch.Workshop.Building;

/// <summary>
/// Makes one kind of thing for the packs: sprite sheets, ground pictures, sounds. To add a kind, write such a class and list it
/// in <see cref="PackMakers"/>.
/// </summary>
public interface IPackMaker
{
    string Name { get; }

    /// <summary>
    /// Differs whenever anything that this makes may look different; see <see cref="Building.Fingerprint"/>. It is requested at
    /// every start of the game, so it must be quick. The parts are only requested when it has changed.
    /// </summary>
    string Fingerprint { get; }

    IEnumerable<PackPart> Parts();
}

/// <summary>One part of the packs that is made independently, in parallel with others.</summary>
/// <param name="Name">Unique among all parts; people read it while they wait.</param>
/// <param name="Fingerprint">Differs whenever this part may look different.</param>
/// <param name="Make">Writes its files to the paths that the packs provide.</param>
public sealed record PackPart(string Name, string Fingerprint, Action<PackFiles> Make);
