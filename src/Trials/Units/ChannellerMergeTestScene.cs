namespace Quellmarch.Developer;

/// <summary>Nothing to press: channellers strike together.</summary>
internal sealed class ChannellerMergeTestScene : BaseTestSceneScript;
