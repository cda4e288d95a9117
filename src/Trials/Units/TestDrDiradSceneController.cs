namespace Quellmarch.Developer;

/// <summary>Dr Dirad among units that can't die.</summary>
internal sealed class TestDrDiradSceneController : HeroTrial
{
    public TestDrDiradSceneController() => heroKey = "hero_drDirad";
}
