using Quellmarch.Engine.Content;
using Quellmarch.Units;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Checking;

/// <summary>The content that is checked, and what checks want to know about it. Each part is read when it is first needed.</summary>
internal sealed class CheckedContent(string folder)
{
    public string Folder => folder;

    /// <summary>Empty until its Run has read the tables.</summary>
    public SettingsCheck Settings => field ??= new(folder);

    public TextCheck Texts => field ??= new(folder);

    public ProgressCheck Progress => field ??= new(folder, Settings);

    public NoticeCheck Notices => field ??= new(folder);

    public IReadOnlyList<Picture> Pictures => field ??= [.. PictureSources.All.SelectMany(static source => source.Pictures())];

    public IReadOnlyList<Clip> Clips => field ??= [.. PictureSources.All.SelectMany(static source => source.Clips())];

    public IReadOnlySet<string> ClipNames => field ??= Clips.Select(static clip => clip.Name).ToHashSet();

    public IReadOnlySet<string> SpriteNames => field ??= Pictures.Select(static picture => picture.Name).ToHashSet();

    /// <summary>The names of all sounds and songs.</summary>
    public IReadOnlySet<string> Sounds => field ??= SoundNames.All(folder).ToHashSet();

    public static bool HasUnit(string name) => Assets.LoadTemplate(UnitTemplateProviderFromResourcesAsset.GetTemplateName(name)) != null;
}
