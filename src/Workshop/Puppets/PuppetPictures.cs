using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Puppets;

/// <summary>The parts of all puppets as sprites.</summary>
public sealed class PuppetPictures : IPictureSource
{
    public IEnumerable<string> DrawsWith => ["Structures"];

    public IEnumerable<Picture> Pictures() =>
        (from puppet in PuppetBook.All
        from part in puppet.Parts
        select new Picture(puppet.Sheet, puppet.PictureOf(part.Name), part.Width, part.Height, canvas => Pencil.Draw(canvas, part.Draw)))
        .DistinctBy(static picture => picture.Name);

    public IEnumerable<Clip> Clips() => [];
}
