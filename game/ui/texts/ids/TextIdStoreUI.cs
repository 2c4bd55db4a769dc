namespace Multilingual;

public enum TextIdStoreUI
{
    YES = 0,
    NO,
    OK,
    SceneTitle,
    ItemHint_Title,
    ItemHint_Text,
    ItemHint_Text_Facility,
    ItemHint_Text_FacilityBuild,
    ItemHint_Button_ToFacility,
    ItemHint_Button_ToItem,
    ItemHint_Button_ToShop,
    NoCustomer_Soon,
    Error_Move,
    ItemHint_Button_ToMake,
    ItemHint_Text_FacilityOfArea,
}
