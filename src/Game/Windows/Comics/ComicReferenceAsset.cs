using Quellmarch.Engine;

namespace Quellmarch.Windows;

/// <summary>Names the template of a comic.</summary>
public sealed class ComicReferenceAsset : DataAsset
{
    public string comicTemplateName = "";
}
