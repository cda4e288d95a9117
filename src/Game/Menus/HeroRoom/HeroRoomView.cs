using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Where the player chooses his hero and trains him.</summary>
public interface HeroRoomView : MapWindow
{
    void Close();
}
