namespace Vorneth;

/// <summary>
/// What a pool asks of the component that its copies carry. The pool leaves showing and hiding to these calls.
/// </summary>
public interface IPoolBehaviour
{
    /// <summary>Differs between the living copies of a pool.</summary>
    int Id { get; }

    /// <summary>Once, right after the copy was made.</summary>
    void OnCreate();

    void OnRent();
    void OnReturned();
}
