namespace Mewkin2;

/// <summary>The names that talk scripts fill in.</summary>
public interface ITalkVariables
{
    void Set(string name, string text);
}
