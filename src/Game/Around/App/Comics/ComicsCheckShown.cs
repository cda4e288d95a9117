using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>Unlocks the comics of all completed stages, even those that the player never watched to the end.</summary>
public sealed class ComicsCheckShown : Component
{
    public List<ComicCheckShown> comicChecks = [];

    protected override void OnStart()
    {
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        foreach (var check in comicChecks)
            if (check.IsStageCompleted) savegame.MarkComicShown(check.comicReference.comicTemplateName);
    }
}

/// <summary>A comic and the stage that it follows.</summary>
public sealed class ComicCheckShown
{
    public ComicReferenceAsset comicReference = null!;
    [NameOf("stage")] public string stage = "";

    public bool IsStageCompleted => GameManager.GetInstance().GetStagesManager().GetStageProgress(stage, createIfNotExists: false)?.IsCompleted() == true;
}
