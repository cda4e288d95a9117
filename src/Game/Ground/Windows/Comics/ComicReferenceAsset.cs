namespace Quellmarch.Windows;

/// <summary>Refers to the template of a comic.</summary>
public sealed class ComicReferenceAsset : DataAsset
{
    public string comicTemplateName = "";
}
