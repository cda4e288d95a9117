using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>Whoever has won a stage may see its comic again, even if he has never watched it to its end.</summary>
public sealed class ComicsCheckShown : Component
{
    public List<ComicCheckShown> comicChecks = [];

    protected override void OnStart()
    {
        var (savegame, stages) = (GameManager.GetInstance().GetCurrentSavegame(), GameManager.GetInstance().GetStagesManager());
        foreach (var check in comicChecks)
            if (stages.GetStageProgress(check.stage, createIfNotExists: false)?.IsCompleted() == true)
                savegame.MarkComicShown(check.comicReference.comicTemplateName);
    }
}

/// <summary>A comic and the stage after which it comes.</summary>
public sealed class ComicCheckShown
{
    public ComicReferenceAsset comicReference = null!;
    [NameOf("stage")] public string stage = "";
}
