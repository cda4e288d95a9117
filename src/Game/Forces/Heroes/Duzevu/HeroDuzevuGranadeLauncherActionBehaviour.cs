using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>For enemies that his fists can't reach.</summary>
public sealed class HeroDuzevuGranadeLauncherActionBehaviour : GranadeLauncherActionBehaviour
{
    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    public override void OnConfiguration(Configuration configuration) => base.OnConfiguration(configuration.GetConfiguration("granadeAttack"));
}
