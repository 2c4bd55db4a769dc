/*
 * Hands over a text set or an exception through optional callbacks.
 */
namespace Multilingual;

public interface ITextSetLoader
{
    void Load(Language language, Category category, Action<TextSet>? onComplete, Action<Exception>? onError);
}
