namespace Quellmarch.Developer;

/// <summary>Dr Dirad among units that last.</summary>
internal sealed class TestDrDiradSceneController : HeroTrial
{
    public TestDrDiradSceneController() => heroKey = "hero_drDirad";
}
