using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Can be pressed while the hero has a point for this skill.</summary>
public sealed class HeroRoomSkillGroupLevelUpButtonScript : Component
{
    public HeroRoomSkillGroupScript heroRoomHeroSkill = null!;
    public Button button = null!;

    protected override void OnLateFrame() => button.Interactable = heroRoomHeroSkill.CanLevelUpSkill();
}
