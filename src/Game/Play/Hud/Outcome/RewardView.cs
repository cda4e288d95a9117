namespace Quellmarch.Hud;

/// <summary>A card for something that the player has earned in a stage.</summary>
public interface RewardView : IEngineObject
{
    void Show(Action<RewardView>? completed);
}
