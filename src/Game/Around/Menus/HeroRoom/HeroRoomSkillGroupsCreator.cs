using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Creates a panel for each skill below its object.</summary>
public sealed class HeroRoomSkillGroupsCreator : Component
{
    public Template skillgroupTemplate = null!;
    public int skillsCount = 3;

    public List<HeroRoomSkillGroupScriptImp> CreateSkills()
    {
        var groups = new List<HeroRoomSkillGroupScriptImp>();
        for (var i = 0; i < skillsCount; i++)
        {
            var group = skillgroupTemplate.Instantiate(Object).Get<HeroRoomSkillGroupScriptImp>()!;
            group.SkillIndex = i;
            groups.Add(group);
        }

        // The tutorial points at these elements.
        groups[0].levelUpSkillButton.Object.AddComponentIfNotExist<TutorialViewElement>();
        groups[0].tooltipButton.Transform.Parent!.Object.AddComponentIfNotExist<TutorialViewElement>();
        return groups;
    }
}
