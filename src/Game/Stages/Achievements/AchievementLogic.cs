using Quellmarch.Meta;

namespace Quellmarch.Stages;

/// <summary>Watches the game for one achievement. It acts on events alone, and never after the achievement is completed.</summary>
public abstract class AchievementLogic
{
    protected IAchievement achievement = null!; // from its beginning on

    public void Init(IAchievement achievement)
    {
        this.achievement = achievement;
        Configure();
    }

    /// <summary>For those who listen to something that outlives the scene.</summary>
    public virtual void Release() { }

    /// <summary>Begins to listen.</summary>
    protected abstract void Configure();
}
