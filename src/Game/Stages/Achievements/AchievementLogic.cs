using Quellmarch.Meta;

namespace Quellmarch.Stages;

/// <summary>Watches the game for one award. It only reacts to events, and stops once the award is completed.</summary>
public abstract class AchievementLogic
{
    protected IAchievement achievement = null!; // set before Configure is called

    public void Init(IAchievement achievement)
    {
        this.achievement = achievement;
        Configure();
    }

    /// <summary>For classes that listen to something that outlives the scene.</summary>
    public virtual void Release() { }

    /// <summary>Starts listening.</summary>
    protected abstract void Configure();
}
