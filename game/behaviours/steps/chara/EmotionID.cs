namespace Mewkin2;

/// <summary>What a character shows over its head; the values are the effects' numbers.</summary>
public enum EmotionID
{
    Null = 0,
    Question = 7,
    Angry = 8,
    Sad = 9,
    Happy = 10,
    Heart = 11,
    Surprise = 12,
    Onpu = 46,
    Gakkari = 52,
    Ase2 = 56,
    Ase3 = 63,
    FarmVillage = 71,
    Kira = 77,
    Hirameki = 78,
    Join = 93,
    FirstJoin = 95,
    MissionOrder = 137,
    MissionAchieved = 138,
}
