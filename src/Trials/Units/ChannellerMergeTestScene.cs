namespace Quellmarch.Developer;

/// <summary>No keys: channellers attack together.</summary>
internal sealed class ChannellerMergeTestScene : BaseTestSceneScript;
