using System.Numerics;
using Quellmarch.Presentation;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Workshop.Puppets;

/// <summary>Writes the puppets' movements as documents for the game's skeletons.</summary>
public sealed class PuppetPackMaker : IPackMaker
{
    public string Name => "puppets";

    public string Fingerprint => new Fingerprint().Code("Puppets").ToString();

    public IEnumerable<PackPart> Parts() => PuppetBook.All.Select(puppet => new PackPart("puppet " + puppet.Name, Fingerprint,
        files => File.WriteAllText(files.PathOf("texts", puppet.Document + ".json"), Document(puppet).Write())));

    public static SkeletonDocument Document(Puppet puppet) => new()
    {
        parts = [.. puppet.Parts.Select(part => new SkeletonDocument.PartEntry { name = puppet.PictureOf(part.Name) })],
        animations = [.. puppet.Moves.Select(move => ToAnimation(puppet, move))]
    };

    private static SkeletonDocument.AnimationEntry ToAnimation(Puppet puppet, PuppetMove move) => new()
    {
        name = move.Name,
        loops = move.Loops,
        next = move.Next,
        frames = [.. Enumerable.Range(0, move.Frames).Select(f =>
        {
            var placements = move.Pose(f / (float)move.Frames).ToList();
            return new SkeletonDocument.FrameEntry
            {
                duration = move.SecondsPerFrame,
                parts = [.. placements.Where(p => !p.IsPoint)
                    .Select(p => new SkeletonDocument.PlacementEntry { name = puppet.PictureOf(p.Part), matrix = Numbers(p.Place), alpha = p.Alpha })],
                events = move.Events.TryGetValue(f, out var happens) ? [happens] : [],
                attachPoints = [.. placements.Where(p => p.IsPoint)
                    .Select((p, i) => new SkeletonDocument.AttachPointEntry { name = p.Part, matrix = Numbers(p.Place), index = i })]
            };
        })]
    };

    private static float[] Numbers(Matrix3x2 m) => [m.M11, m.M12, m.M21, m.M22, m.M31, m.M32];
}
