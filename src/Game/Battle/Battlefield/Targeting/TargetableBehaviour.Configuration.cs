using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

public partial class TargetableBehaviour : IConfigurationReceiver
{
    public virtual void OnConfiguration(Configuration configuration)
    {
        var vision = configuration.GetConfiguration("vision", null);
        if (vision != null) visionRange = vision.GetFloat("range");
        captureWeight = configuration.GetFloat("captureWeight", captureWeight);
        unitSize = configuration.GetEnum("unitSize", unitSize);
        armyValue = configuration.GetFloat("armyValue", armyValue);
        movementSpaceType = configuration.GetEnum("movementSpaceType", MovementSpaceType.Ground);
        canBeInstakilled = configuration.GetBool("canBeInstakilled", true);
        rangeType = configuration.GetEnum("targetRangeType", TargetRangeType.Ranged);
        notificationId = configuration.GetString("notificationId", null);
        targetType = configuration.GetEnum("targetableType", targetType);
        performanceData = configuration.GetFloat("_performanceCost", performanceData);
        unitWeight = configuration.GetInt("unitWeight", unitWeight);
        isAutotargetable = configuration.GetBool("autotargetable", isAutotargetable);
    }
}
