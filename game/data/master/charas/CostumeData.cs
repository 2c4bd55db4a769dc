namespace Mewkin2.Net;

/// <summary>One part of a costume change.</summary>
[Serializable]
public class CostumeData
{
    public CharaModelType CostumeType;
    public int CharaModelId; // 0: back to the default
    public int UnEquipAreaId; // where a worn copy is taken off; 0 for one that nobody wears
    public string? UnEquipUserCharaId; // who gives it away, where the player has chosen
}
