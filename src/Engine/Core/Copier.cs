namespace Quellmarch.Engine;

/// <summary>
/// Makes objects of one class and lets one take over the authored fields of another. The compiler writes them:
/// see <c>CopierGenerator</c> in Engine.Analyzers.
/// </summary>
public abstract class Copier
{
    /// <summary>Stands for bases that content knows nothing of.</summary>
    internal static readonly Copier Nothing = new NothingToCopy();

    public abstract object Make();

    /// <summary>Lists and value holders that <paramref name="to"/> already has are filled, not replaced.</summary>
    public abstract void Copy(object from, object to, CopyMap map);

    public virtual bool HasPerUse => false;

    /// <summary>The same with the fields marked <see cref="PerUseAttribute"/>.</summary>
    public virtual void CopyPerUse(object from, object to, CopyMap map) { }

    private sealed class NothingToCopy : Copier
    {
        public override object Make() => throw new NotSupportedException();

        public override void Copy(object from, object to, CopyMap map) { }
    }
}
