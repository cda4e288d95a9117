namespace Quellmarch.Developer;

/// <summary>Nothing to press: spammers throw shockers at soldiers.</summary>
internal sealed class PeripheralSpammerBugsSceneController : BaseTestSceneScript;
