namespace Quellmarch.Workshop.Pictures;

/// <summary>A maker of pictures and clips: figures, structures, effects, icons. The sheet maker asks all of them.</summary>
public interface IPictureSource
{
    IEnumerable<Picture> Pictures();

    IEnumerable<Clip> Clips();

    /// <summary>Folders of the workshop, besides its own and the shared ones, whose code it draws with: a change there makes its sheets anew.</summary>
    IEnumerable<string> DrawsWith => [];

    /// <summary>What the game says about its pictures: a change there makes its sheets anew too.</summary>
    string DrawsFrom => "";
}
