using Engine.Animation;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Who may work in that way.</summary>
public enum ConditionType
{
    Normal = 0,
    Skill = 1,
    Unique = 2,
}

public enum WorkStylePostureType
{
    Standing = 0,
    Sitting = 1,
    FishingCustom = 2,
}

public enum WorkAIType
{
    None = 0,
    Production = 1,
    Sale = 2,
}

/// <summary>How a Mewkin works in a facility.</summary>
public interface IWorkerAI : IRootAI
{
    /// <summary>It goes in and out of the house.</summary>
    bool UseMixedLight { get; }

    /// <summary>It begins inside.</summary>
    bool IsStartInDoor { get; }

    bool DisableFarHidden { get; }
    WorkStylePostureType WorkStyleType { get; }
    ConditionType ConditionType { get; }

    /// <summary>The skill or the Mewkin that <see cref="ConditionType"/> asks for.</summary>
    int Condition { get; }

    WorkAIType WorkType { get; }
    bool DefaultLoop { get; }
    AnimationClip? GetDefaultLoopClip(int slot);
}

public static class IWorkerAIExtension
{
    /// <summary>No Mewkin has skills so far.</summary>
    public static bool IsUsable(this IWorkerAI worker, UserChara chara) => worker.ConditionType switch
    {
        ConditionType.Normal => true,
        ConditionType.Unique => chara.CharaId == worker.Condition,
        _ => false,
    };
}

/// <summary>The clip of one place.</summary>
[Serializable]
public sealed class SlotClip
{
    public int Slot;
    public AnimationClip? Clip;
}
