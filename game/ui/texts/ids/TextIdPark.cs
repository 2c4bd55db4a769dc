namespace Multilingual;

public enum TextIdPark
{
    OpenDecoAreaBlockTitle = 0,
    OpenDecoAreaBlockBody,
    PleaseOpeningBlock,
    EditParkTitle,
    EditParkDecoTitle,
    CanNotDeploymentDecoTitle,
    CanNotDeploymentDecoBody,
    CanNotBuildDialogTitle,
    CanNotBuildDialogMessage,
    NoRoomHere,
    NoRoomForWeeds,
    NoRoomAnywhere,
}
