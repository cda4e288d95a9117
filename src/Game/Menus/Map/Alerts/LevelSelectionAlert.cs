using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Tells by a badge on a button over the map that there is something to do behind it.</summary>
[Requires(typeof(LevelSelectionAlertViewScript))]
public abstract class LevelSelectionAlert : Component
{
    private LevelSelectionAlertViewScript alertView = null!;
    private bool disabled;

    protected static GameManager Game => GameManager.GetInstance();

    /// <summary>Of things to do; 0 where they aren't counted.</summary>
    public virtual int GetNumber() => 0;

    public virtual bool CheckCondition() => !disabled;

    public void ShowAlert() => alertView.Show(GetNumber());

    public void HideAlert() => alertView.Hide();

    /// <summary>The player has been there: it stays away until the map opens again.</summary>
    public void Disable()
    {
        disabled = true;
        HideAlert();
    }

    protected override void OnCreate() => alertView = Get<LevelSelectionAlertViewScript>()!;
}
