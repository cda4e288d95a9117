using Quellmarch.Battlefield;
using Quellmarch.Hud;

namespace Quellmarch.Toolbox;

public interface BossFightHealthView : IEngineObject
{
    void ConfigureHealth(HealthProvider health);
}
