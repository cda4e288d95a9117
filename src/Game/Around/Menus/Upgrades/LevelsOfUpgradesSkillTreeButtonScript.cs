using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Shows a dot for each level of an upgrade, lit if the level is bought.</summary>
public sealed class LevelsOfUpgradesSkillTreeButtonScript : Component
{
    /// <summary>One for each level. Both images of a level are in a common object.</summary>
    public List<Image> levelSelectedImages = [], levelBackgroundImages = [];

    public int maxLevel;

    public Vector3 maxOne_middle = new(40, -59, 0);
    public Vector3 maxTwo_left = new(40, -69, 0), maxTwo_right = new(40, -49, 0);
    public Vector3 maxThree_left = new(40, -79, 0), maxThree_middle = new(40, -59, 0), maxThree_right = new(40, -39, 0);

    public void SetEnabled(bool enabled)
    {
        for (var i = 0; i < Math.Min(levelBackgroundImages.Count, maxLevel); i++)
        {
            levelBackgroundImages[i].Enabled = enabled;
            if (!enabled) levelSelectedImages[i].Enabled = false;
        }
    }

    public void SetLevel(int level, int maximum)
    {
        if (maximum != maxLevel)
        {
            maxLevel = maximum;
            SetLevelPositions(maximum);
        }
        SetEnabled(true);
        for (var i = 0; i < levelSelectedImages.Count; i++) levelSelectedImages[i].Enabled = i < level;
    }

    public void SetLevelPositions(int maximum)
    {
        for (var i = maximum; i < levelSelectedImages.Count; i++) (levelBackgroundImages[i].Enabled, levelSelectedImages[i].Enabled) = (false, false);
        Vector3[] places = maximum switch
        {
            1 => [maxOne_middle],
            2 => [maxTwo_left, maxTwo_right],
            3 => [maxThree_left, maxThree_middle, maxThree_right],
            _ => [],
        };
        for (var i = 0; i < places.Length; i++) SetLevelPosition(i, places[i]);
    }

    public void SetLevelPosition(int index, Vector3 place)
    {
        levelBackgroundImages[index].Transform.Parent!.LocalPosition = place;
        levelSelectedImages[index].Transform.Parent!.LocalPosition = place;
    }
}
