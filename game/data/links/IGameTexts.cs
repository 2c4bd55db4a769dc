namespace Mewkin2;

/// <summary>The localised texts, by category and id.</summary>
public interface IGameTexts
{
    string? Get(int category, int id);
}
