namespace Engine.Animation;

/// <summary>What a layer plays at this moment.</summary>
/// <param name="Hash">Of the state's name; 0 when the layer plays nothing.</param>
/// <param name="PathHash">Of the layer's and the state's name with a dot between.</param>
/// <param name="NormalizedTime">1 after the first time through; loops go on counting.</param>
/// <param name="Length">In seconds, at normal speed.</param>
public readonly record struct StateInfo(int Hash, int PathHash, float NormalizedTime, float Length, bool Loops)
{
    public bool IsName(string name) => Animator.Hash(name) is var hash && (hash == Hash || hash == PathHash);
}
