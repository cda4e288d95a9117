using System.Numerics;
using Quellmarch.Workshop.Drawing;

namespace Quellmarch.Workshop.Puppets;

/// <summary>A large figure cut out of flat parts, which its animations place anew in every frame.</summary>
public sealed record Puppet(string Name, IReadOnlyList<PuppetPart> Parts, IReadOnlyList<PuppetMove> Moves)
{
    /// <summary>All parts lie on one sheet, alone or with those of figures that belong to them.</summary>
    public string Sheet { get; init; } = "puppet_" + Name;

    /// <summary>Where the game finds how it moves.</summary>
    public string Document => "skeletons/" + Name;

    /// <summary>Figures of one family may wear the same parts.</summary>
    public string Family { get; init; } = Name;

    public string PictureOf(string part) => Family + "_" + part;
}

/// <summary>One image, drawn around the point about which it turns.</summary>
public sealed record PuppetPart(string Name, int Width, int Height, Action<Pencil> Draw);

/// <summary>
/// One animation. <paramref name="Pose"/> gives, for a time from 0 to 1, the parts from back to front. y points down, as on
/// every canvas of the workshop.
/// </summary>
public sealed record PuppetMove(string Name, int Frames, float SecondsPerFrame, Func<float, IEnumerable<Placement>> Pose)
{
    /// <summary>Begins anew until something else is played, so nobody may wait for its end.</summary>
    public bool Loops { get; init; }

    /// <summary>What it goes on with when it has ended and nobody has played anything else.</summary>
    public string Next { get; init; } = "";

    /// <summary>What the game is told when a frame is shown.</summary>
    public IReadOnlyDictionary<int, string> Events { get; init; } = new Dictionary<int, string>();
}

/// <summary>A part in its place, or, without a picture, a named point that the game can follow.</summary>
public readonly record struct Placement(string Part, Matrix3x2 Place, float Alpha = 1, bool IsPoint = false);
