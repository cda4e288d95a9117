using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>The sound groups that a stage needs besides the common ones.</summary>
public sealed class AudioConfigurationData
{
    public Template?[] soundGroups = [];
}

/// <summary>Belongs to a stage.</summary>
public sealed class AudioConfigurationDataAsset : DataAsset
{
    public AudioConfigurationData audioConfiguration = new();
}
