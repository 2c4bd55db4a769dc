using Authoring.Scenes;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Engine.Video;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The player's camera: little more than a shutter, so that the island has the room.</summary>
sealed class PhotoScreen : IContent
{
    const string Folder = "ui/photo/",
        Ring = Folder + "ring",
        ThinRing = Folder + "ring-thin",
        Finder = Folder + "finder",
        Mark = Folder + "mark";

    public void Declare(ContentList list)
    {
        list.Screen<PhotoUI>(PhotoUI.ASSET_PATH, Make);
        list.BuiltIn(
            Ring,
            static () => Painter.Draw(256, 256, static canvas => canvas.Stroke("M128 14 A114 114 0 1 1 127.9 14 Z", Color.White, 22)));
        list.BuiltIn(
            ThinRing,
            static () => Painter.Draw(256, 256, static canvas => canvas.Stroke("M128 36 A92 92 0 1 1 127.9 36 Z", Color.White, 10)));
        list.BuiltIn(Finder, static () => Painter.Draw(240, 240, static canvas =>
        {
            const string corners = "M8 76 V40 Q8 8 40 8 H76 M164 8 H200 Q232 8 232 40 V76 M232 164 V200 Q232 232 200 232 H164 M76 232 H40 Q8 232 8 200 V164";
            canvas.Stroke(corners, Style.Shadow.WithAlpha(0.25f), 16);
            canvas.Stroke(corners, Color.White, 9);
        }, new Vector4(84)));
        list.BuiltIn(Mark, static () =>
        {
            var mark = Painter.Draw(320, 160, static canvas =>
            {
                canvas.Scale(1 / 3f);
                TitleLogo.Draw(canvas);
            });
            mark.Texture.Mipmaps = true;
            return mark;
        });
    }

    static void Make(SceneObject top, PhotoUI screen)
    {
        screen.m_Root = top.Add<CanvasGroup>();
        screen.m_CameraProfile = CameraProfiles.Photo;
        (screen.m_WaterMark.texture, screen.m_WaterMark.height) = (ContentBuild.Get<Sprite>(Mark), 0.085f);
        var finder = top.Picture("Finder", Place.Fill(20, 20, 20, 20), ContentBuild.Get<Sprite>(Finder), Color.White.WithAlpha(0.85f));
        (finder.Kind, finder.Hollow) = (ImageKind.Sliced, true);

        screen.m_Photo = Shutter(top, "Photo", Style.Go, "photo");
        screen.m_BeginRecordVideo = Shutter(top, "BeginVideo", Style.Go, "film");
        AddEnd(top, screen);
        AddSwitch(top, screen);
        AddPreview(top, screen);
        screen.m_Escape = Lone(
            top, "Escape", Place.At(0, 1, Style.Margin, -44, 124, 120),
            static (box, place) => box.IconButton("Back", place, Style.No, Icons.Get("back")));
        AddNote(top, screen);
    }

    /// <summary>Comes and goes as one, beside the motions of what is in it.</summary>
    static T Come<T>(SceneObject owner, T widget) where T : PhotoUI.Widget
    {
        widget.group = owner.Add<CanvasGroup>();
        widget.player = owner.Add<SimpleTweenSequencePlayer>();
        (widget.player.list, widget.player.isPlayOnEnable) = ([Moves.PopIn(), Moves.PopOut()], false);
        return widget;
    }

    static PhotoUI.ButtonWidget Lone(SceneObject top, string name, Place place, Func<SceneObject, Place, Button> make)
    {
        var box = top.Box(name, place);
        return Come(box, new PhotoUI.ButtonWidget { button = make(box, Place.Fill()) });
    }

    static PhotoUI.ButtonWidget Shutter(SceneObject top, string name, ButtonKind kind, string icon)
        => Lone(top, name, Place.At(0.5f, 0, 0, 70, 212, 204), (box, place) =>
        {
            // Round ones have one size: this one is seen larger.
            var large = box.Box("Press", Place.Center(0, 0, 122, 118));
            large.Transform.LocalScale = new Vector3(1.7f);
            var button = large.IconButton("Round", place, kind, Icons.Get(icon));
            // The camera clicks by itself.
            button.Get<ButtonSE>()!.defaultClickSE = ButtonSE.SEType.None;
            return button;
        });

    static void AddEnd(SceneObject top, PhotoUI screen)
    {
        var box = top.Box("EndVideo", Place.At(0.5f, 0, 0, 40, 264, 264));
        box.Picture("Track", Place.Fill(), ContentBuild.Get<Sprite>(Ring), Style.PaperEdge);
        screen.m_RecordProgress = Grow("Recorded", Ring, Style.Mark);
        screen.m_EncodeProgress = Grow("Packed", ThinRing, Style.Coin);
        var button = box.IconButton("End", Place.Center(0, 4, 148, 142), Style.No, Icons.Get("cross"));
        button.Owner.FindByName("Icon")!.Get<Image>()!.Sprite = Skins.Get("disc");
        button.Owner.FindByName("Icon")!.Get<Image>()!.Color = Style.Mark;
        button.Owner.FindByName("Icon")!.RectTransform.SizeDelta = new Vector2(62);
        button.Get<ButtonSE>()!.defaultClickSE = ButtonSE.SEType.None;
        var time = box.Surface("Time", Place.At(0.5f, 1, 0, 96, 240, 80), "pill").Owner;
        time.Picture("Light", Place.At(0, 0.5f, 30, 0, 30, 30), Skins.Get("disc"), Style.Mark).Owner.Add<SimpleTweenSequencePlayer>().list =
        [
            CommonMoves.Get(CommonMoves.Beat),
        ];
        screen.m_Text = time.Text("Text", Place.Fill(72, 4, 20, 4), "", Style.Number with { Align = TextAlign.Left, Wrap = false });
        screen.m_EndRecordVideo = Come(box, new PhotoUI.ButtonWidget { button = button });

        Image Grow(string name, string ring, Color color)
        {
            var image = box.Picture(name, Place.Fill(), ContentBuild.Get<Sprite>(ring), color);
            (image.Kind, image.FillWay, image.FillAmount) = (ImageKind.Filled, FillWay.Clockwise, 0);
            return image;
        }
    }

    static void AddSwitch(SceneObject top, PhotoUI screen)
    {
        var box = top.Box("Switch", Place.At(1, 0, -36, 116, 340, 112));
        screen.m_TogglePhotoVideo = Come(box, new PhotoUI.Widget());
        var choice = box.Box("Choice", Place.Fill());
        choice.Add<TouchArea>();
        choice.Picture("Photo", Place.At(0, 0.5f, 0, 0, 84, 84), Icons.Get("photo"));
        choice.Picture("Film", Place.At(1, 0.5f, 0, 0, 84, 84), Icons.Get("film"));
        var toggle = screen.m_ToggleSwitch = choice.Add<UISettingToggleSwitch>();
        toggle.switchOff = choice.Picture("Off", Place.Center(0, 0, 148, 88), Skins.Get("switch-off")).Owner;
        toggle.switchON = choice.Picture("On", Place.Center(0, 0, 148, 88), Skins.Get("switch-on")).Owner;
        choice.Add<ButtonSE>().button = choice.Add<Button>().Calls(toggle.OnClick);
        var note = screen.m_NoVideoNote = box.Surface("NoVideo", Place.At(1, 1, 0, 142, 520, 116), "balloon").Owner;
        note.Text("Text", Place.Fill(24, 10, 24, 10), "ビデオには「ffmpeg」が いります。\nおとなの人に きいてね", Style.Small.Centered() with { Size = 26 });
    }

    static void AddPreview(SceneObject top, PhotoUI screen)
    {
        var room = top.Box("Result", Place.Fill(120, 380, 120, 250));
        screen.m_Preview = Come(room, new PhotoUI.Widget());
        var place = room.Box("Place", Place.Center(0, 0, 600, 800));
        place.Surface("Paper", Place.Fill(-52, -92, -52, -52), "panel");
        screen.m_PreviewPlace = place.RectTransform;
        screen.m_PreviewImage = place.Box("Picture", Place.Fill()).Add<RawImage>();
        screen.m_PreviewImage.TouchTarget = false;
        screen.m_PreviewPlayer = place.Add<VideoPlayer>();
        screen.m_PreviewPlayer.Loop = true;

        screen.m_Save = Lone(
            top, "Save", Place.At(0.5f, 0, 0, 96, 460, 140),
            static (box, at) => box.Button("Press", at, Style.Go, "のこす", Icons.Get("check")));
        screen.m_Delete = Lone(
            top, "Delete", Place.At(0.5f, 0, -350, 104, 132, 124),
            static (box, at) => box.IconButton("Press", at, Style.No, Icons.Get("throw-away")));
        screen.m_Share = Lone(
            top, "Share", Place.At(0.5f, 0, 350, 104, 132, 124),
            static (box, at) => box.IconButton("Press", at, Style.Calm, Icons.Get("share")));
        screen.m_Delete.button.Get<ButtonSE>()!.defaultClickSE = ButtonSE.SEType.None;

        var campaign = top.Box("Campaign", Place.At(0.5f, 1, 0, -36, 620, 170));
        screen.m_ShareCampainImage = Come(campaign, new PhotoUI.Widget());
        screen.m_CampainPicture = campaign.Picture("Picture", Place.Fill(), null);
        screen.m_CampainPicture.KeepAspect = true;
        screen.m_CampainPicture.Owner.SetActive(false);
    }

    static void AddNote(SceneObject top, PhotoUI screen)
    {
        screen.m_SavedFormat = "「{0}」に のこしました";
        var note = top.Box("Saved", Place.At(0.5f, 0, 0, 360, 760, 120));
        note.Add<CanvasGroup>().Alpha = 0;
        screen.m_SavedNote = note.Add<SimpleTweenSequencePlayer>();
        (screen.m_SavedNote.list, screen.m_SavedNote.isPlayOnEnable) = ([Moves.Hint(3)], false);
        screen.m_SavedText = note.Balloon("Balloon", Place.Fill(), "", tailAt: null);
    }
}
