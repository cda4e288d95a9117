namespace Quellmarch.Heroes;

/// <summary>The exhausts, one for each side from which the hull can be seen. The first one is for a tank that faces right.</summary>
public sealed class HeroTankSmokeController : Component
{
    public HeroTankSmokesScript[] smokesByDirection = [];

    /// <summary>−1 for none.</summary>
    public void EnableSmokes(int index)
    {
        for (var i = 0; i < smokesByDirection.Length; i++)
        {
            if (i == index) smokesByDirection[i].Show();
            else smokesByDirection[i].Hide();
        }
    }
}
