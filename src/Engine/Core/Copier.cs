namespace Quellmarch.Engine;

/// <summary>
/// Creates objects of one class, and copies authored fields from one to another. The compiler writes them: see
/// <c>CopierGenerator</c> in Engine.Analyzers.
/// </summary>
public abstract class Copier
{
    /// <summary>For base classes that content knows nothing about.</summary>
    internal static readonly Copier Nothing = new NothingToCopy();

    public abstract object Make();

    /// <summary>Lists and value holders that <paramref name="to"/> already has are filled, not replaced.</summary>
    public abstract void Copy(object from, object to, CopyMap map);

    public virtual bool HasPerUse => false;

    /// <summary>The same for the fields marked <see cref="PerUseAttribute"/>.</summary>
    public virtual void CopyPerUse(object from, object to, CopyMap map) { }

    private sealed class NothingToCopy : Copier
    {
        public override object Make() => throw new NotSupportedException();

        public override void Copy(object from, object to, CopyMap map) { }
    }
}
