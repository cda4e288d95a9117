using Quellmarch.Engine;

namespace Quellmarch.Windows;

/// <summary>Tells the scene that shows comics which one, and what follows. It goes there on an object that outlives the change.</summary>
public sealed class ComicLoaderParameters : Component
{
    public string comicName = "";
    public bool showCreditsOnCompleted;

    /// <summary>Empty for none.</summary>
    public string afterCreditsComicName = "";

    /// <summary>Those that wait already, or new ones.</summary>
    public static ComicLoaderParameters FindOrCreate()
    {
        if (SceneObject.FindFirst<ComicLoaderParameters>() is ComicLoaderParameters waiting) return waiting;
        var made = new SceneObject(nameof(ComicLoaderParameters)).Add<ComicLoaderParameters>();
        made.Object.KeepAcrossScenes();
        return made;
    }
}
