/*
 * Lets callers bind receivers and send events without naming the mark type.
 */
namespace Vorneth.SimpleEvent;

public interface IDispatcher
{
    void Bind(object receiver);
    void Unbind(object receiver);
    void Dispatch(object eventValue, object? parameter = null);
}
