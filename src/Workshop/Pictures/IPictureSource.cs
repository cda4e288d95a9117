namespace Quellmarch.Workshop.Pictures;

/// <summary>A source of pictures and clips: figures, structures, effects, icons. The sheet maker asks all of them.</summary>
public interface IPictureSource
{
    IEnumerable<Picture> Pictures();

    IEnumerable<Clip> Clips();

    /// <summary>
    /// More folders of the workshop that it draws with, in addition to its own and the shared
    /// ones. A change there makes its sheets again.
    /// </summary>
    IEnumerable<string> DrawsWith => [];

    /// <summary>Everything in the game that affects its pictures. A change there makes its sheets again too.</summary>
    string DrawsFrom => "";
}
