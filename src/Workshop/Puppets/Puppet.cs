using System.Numerics;
using Quellmarch.Workshop.Drawing;

namespace Quellmarch.Workshop.Puppets;

/// <summary>A large figure cut out of flat parts. Its animations position the parts in every frame.</summary>
public sealed record Puppet(string Name, IReadOnlyList<PuppetPart> Parts, IReadOnlyList<PuppetMove> Moves)
{
    /// <summary>All parts are on one sheet, either alone or with those of related figures.</summary>
    public string Sheet { get; init; } = "puppet_" + Name;

    /// <summary>The document that tells the game how it moves.</summary>
    public string Document => "skeletons/" + Name;

    /// <summary>Figures of one family may share parts.</summary>
    public string Family { get; init; } = Name;

    public string PictureOf(string part) => Family + "_" + part;
}

/// <summary>One image, drawn around the point about which it rotates.</summary>
public sealed record PuppetPart(string Name, int Width, int Height, Action<Pencil> Draw);

/// <summary>
/// One animation. For a time from 0 to 1, <paramref name="Pose"/> returns the parts from back to front. y points down, as on
/// every canvas of the workshop.
/// </summary>
public sealed record PuppetMove(string Name, int Frames, float SecondsPerFrame, Func<float, IEnumerable<Placement>> Pose)
{
    /// <summary>Repeats until something else is played, so no code may wait for its end.</summary>
    public bool Loops { get; init; }

    /// <summary>The move that follows when it has ended and nothing else was played.</summary>
    public string Next { get; init; } = "";

    /// <summary>Events that the game receives when a frame is shown.</summary>
    public IReadOnlyDictionary<int, string> Events { get; init; } = new Dictionary<int, string>();
}

/// <summary>A part in its place or, without a picture, a named point that the game can follow.</summary>
public readonly record struct Placement(string Part, Matrix3x2 Place, float Alpha = 1, bool IsPoint = false);
