namespace Mewkin2;

/// <summary>The eyes, in the order of the cells on their sheet.</summary>
public enum EyeFacialExpression
{
    No01_Default = 1,
    No02_HalfClosed = 2,
    No03_Smile = 3,
    No04_Sleep = 4,
    No05_DoMyBest = 5,
    No06_Surprised = 6,
    No07_Happy = 7,
    No08_Wink = 8,
    No09_Angry = 9,
    No10_Troubled = 10,
    No11_Sad = 11,
    No12_Enjoyful = 12,
    No13_Unused = 13,
    No14_Unused = 14,
    No15_Unused = 15,
    No16_Unused = 16,
}

/// <summary>The mouths, in the order of the cells on their sheet.</summary>
public enum MouthFacialExpression
{
    No1_Default = 1,
    No2_OpenSmall = 2,
    No3_OpenBig = 3,
    No4_Cry = 4,
    No5_Unused = 5,
    No6_Unused = 6,
    No7_Unused = 7,
    No8_Unused = 8,
}
