namespace Quellmarch.Workshop.Building;

/// <summary>
/// Makes one kind of thing for the packs: sprite sheets, ground pictures, sounds. To add a kind, write such a class and
/// name it in <see cref="PackMakers"/>.
/// </summary>
public interface IPackMaker
{
    string Name { get; }

    /// <summary>
    /// Differs whenever anything that this makes may look different: see <see cref="Building.Fingerprint"/>. It is asked
    /// at every start of the game, so it must be quick; the parts are asked for only when it has changed.
    /// </summary>
    string Fingerprint { get; }

    IEnumerable<PackPart> Parts();
}

/// <summary>One thing of the packs that is made on its own, at the same time as others.</summary>
/// <param name="Name">Unique among all; people read it while they wait.</param>
/// <param name="Fingerprint">Differs whenever this part may look different.</param>
/// <param name="Make">Writes its files to the paths that the packs give it.</param>
public sealed record PackPart(string Name, string Fingerprint, Action<PackFiles> Make);
