namespace Quellmarch.Menus;

/// <summary>Explains a skill.</summary>
public interface HeroRoomTooltipView : IEngineObject
{
    /// <param name="position">The index of the skill.</param>
    void Show(HeroRoomSkillTooltipData data, int position);
    void Hide();
}
