namespace Quellmarch.Windows;

/// <summary>Tells the comic scene which comic to show and what follows. It is on an object that survives the change of scenes.</summary>
public sealed class ComicLoaderParameters : Component
{
    public string comicName = "";
    public bool showCreditsOnCompleted;

    /// <summary>Empty if there is none.</summary>
    public string afterCreditsComicName = "";

    /// <summary>The existing parameters, or new ones.</summary>
    public static ComicLoaderParameters FindOrCreate()
    {
        if (SceneObject.FindFirst<ComicLoaderParameters>() is ComicLoaderParameters waiting) return waiting;
        var made = new SceneObject(nameof(ComicLoaderParameters)).Add<ComicLoaderParameters>();
        made.Object.KeepAcrossScenes();
        return made;
    }
}
