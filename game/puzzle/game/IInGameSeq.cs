namespace Mewkin2.Puzzle;

/// <summary>Begins anew with every game.</summary>
public interface IInGameSeq
{
    void Reset();
}
