namespace Quellmarch.Developer;

/// <summary>No keys: spammers throw shockers at soldiers.</summary>
internal sealed class PeripheralSpammerBugsSceneController : BaseTestSceneScript;
