using Quellmarch.Controls;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Keeps touches of the interface from the battle below it.</summary>
internal sealed class InterfaceShield : TouchBehaviour
{
    public override bool BeginTouch(KelvTouch touch) => Pointers.IsOverInterface();

    public override void EndTouch(KelvTouch touch) { }
}
