namespace Quellmarch.Workshop.Pictures;

/// <summary>A maker of pictures and clips: figures, structures, effects, icons. The sheet maker asks all of them.</summary>
public interface IPictureSource
{
    IEnumerable<Picture> Pictures();

    IEnumerable<Clip> Clips();
}
