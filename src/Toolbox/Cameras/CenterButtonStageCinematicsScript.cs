using Quellmarch.Menus;

namespace Quellmarch.Toolbox;

/// <summary>For buttons that move the view on the map.</summary>
public sealed class CenterButtonStageCinematicsScript : Component
{
    public List<LevelSelectionAnimation> cinematicsList = [];

    public void PlayCinematic(int index) => cinematicsList[index].StartAnimation(null);
}
