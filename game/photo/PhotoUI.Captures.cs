using Mewkin2.Net;
using Multilingual;
using Vorneth.Plugins;

namespace Mewkin2;

// One photograph or film after the other: aim, take it, look at it, decide.
public sealed partial class PhotoUI
{
    const float MixTime = 0.3f;

    readonly MovieMix mix = new();
    string m_ShareMessage = "";

    /// <summary>Goes on until the player leaves or turns the switch.</summary>
    async Task OnChangeToggle(Mode mode, bool isFirst, CancellationToken token)
    {
        if (isFirst)
        {
            m_Escape.Show();
            m_TogglePhotoVideo.Show();
        }
        foreach (var widget in (ReadOnlySpan<Widget>)[m_Save, m_Share, m_Delete, m_EndRecordVideo, m_Preview, m_ShareCampainImage])
            widget.Hide(isAtOnce: true);
        (mode == Mode.Photo ? m_BeginRecordVideo : m_Photo).Hide(isFirst);
        try
        {
            while (true)
                await TakeOne(mode, token);
        }
        catch (OperationCanceledException) when (token.IsCancellationRequested)
        {
            // The next switch position, or the island, takes over.
        }
        catch when (!IsGone)
        {
            await Tell(TextIdPhoto.FailedUnknown);
            await Suside();
            throw;
        }
    }

    async Task TakeOne(Mode mode, CancellationToken token)
    {
        PhotoCapture capture;
        try
        {
            capture = await (mode == Mode.Photo ? TakePhoto(token) : TakeVideo(token));
        }
        catch (IOException error)
        {
            // Nothing came of the film: the disk is full.
            Faults.Warn(error.Message);
            await Tell(TextIdPhoto.FailedSave, token);
            m_EndRecordVideo.Hide();
            Unlock();
            return;
        }
        using (capture)
        {
            token.ThrowIfCancellationRequested();
            Report(capture.Type, token).Forget();
            await ShowResult(capture, token);
            await Decide(capture, token);
        }
        Discard(capture);
        Unlock();
    }

    async Task<PhotoCapture> TakePhoto(CancellationToken token)
    {
        m_Text.Text = "";
        m_Photo.Show();
        await Click(token, m_Photo);
        m_Photo.Hide();
        Lock();
        SoundEffects.Play(SeTakePhoto);
        return await TakePicture(m_WaterMark, token);
    }

    async Task<PhotoCapture> TakeVideo(CancellationToken token)
    {
        (m_Text.Text, m_RecordProgress.FillAmount, m_EncodeProgress.FillAmount) = ("00:00", 0, 0);
        m_BeginRecordVideo.Show();
        await Click(token, m_BeginRecordVideo);
        m_BeginRecordVideo.Hide();
        Lock();
        // Without a first picture there is nothing to end yet.
        m_EndRecordVideo.button.Interactable = false;
        m_EndRecordVideo.Show();
        SoundEffects.Play(SeRecordStart);
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(token);
        AppLife.Paused += stop.Cancel;
        m_EndRecordVideo.button.Click.Add(stop.Cancel);
        try
        {
            var recording = RecordVideo(m_WaterMark, new Progress<TimeSpan>(ShowRecorded), new Progress<TimeSpan>(ShowEncoded), stop.Token);
            var end = Clock.RealNow + LongestVideo.TotalSeconds;
            await Wait.Until(() => m_RecordProgress.FillAmount > 0 || recording.IsCompleted);
            m_EndRecordVideo.button.Interactable = true;
            await Wait.Until(() => stop.IsCancellationRequested || recording.IsCompleted || Clock.RealNow >= end);
            m_EndRecordVideo.button.Interactable = false;
            SoundEffects.Play(SeRecordEnd);
            return await recording;
        }
        finally
        {
            AppLife.Paused -= stop.Cancel;
            m_EndRecordVideo.button.Click.Remove(stop.Cancel);
        }
    }

    void ShowRecorded(TimeSpan time)
    {
        if (IsGone)
            return;
        m_RecordProgress.FillAmount = (float)(time / LongestVideo);
        m_Text.Text = $"{(int)time.TotalSeconds:D2}:{time.Milliseconds / 10:D2}";
    }

    void ShowEncoded(TimeSpan time)
    {
        if (!IsGone)
            m_EncodeProgress.FillAmount = (float)(time / LongestVideo);
    }

    /// <summary>The server may have words to go with it. Whatever it says, the picture is the player's.</summary>
    async Task Report(MediaType type, CancellationToken token)
    {
        m_ShareMessage = Text(TextIdPhoto.ShareMessage);
        var answer = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new CameraCaptureApi { IgnoreError = true, Param = { MediaType = type } }, isSheild: false);
        if (!token.IsCancellationRequested)
            m_ShareMessage = answer?.ShareMessage ?? m_ShareMessage;
    }

    async Task ShowResult(PhotoCapture capture, CancellationToken token)
    {
        if (m_ShareCpInfo.IsCampain)
        {
            await m_ShareCpInfo.WaitLoading();
            token.ThrowIfCancellationRequested();
            m_ShareCampainImage.Show();
        }
        var (picture, room) = (capture.Picture, m_PreviewPlace.Parent!.Owner.RectTransform.Size);
        m_PreviewImage.Source = picture;
        m_PreviewPlace.SizeDelta = new Vector2(picture.Width, picture.Height) * Math.Min(room.X / picture.Width, room.Y / picture.Height);
        if (capture.Type == MediaType.Movie)
        {
            (m_PreviewPlayer.File, m_PreviewPlayer.Target) = (capture.FilePath, picture);
            m_PreviewPlayer.Play();
            mix.Change(true, MixTime);
        }
        foreach (var widget in (ReadOnlySpan<Widget>)[m_Preview, m_Save, m_Share, m_Delete])
            widget.Show();
        m_EndRecordVideo.Hide();
    }

    /// <summary>Ends when it is saved or thrown away. Until then it stays, also when it could not be saved.</summary>
    async Task Decide(PhotoCapture capture, CancellationToken token)
    {
        while (true)
        {
            var choice = await Click(token, m_Save, m_Share, m_Delete);
            if (choice == m_Delete)
                return;
            try
            {
                using (CommonUI.KeepTouchesOff())
                    await capture.Save();
                if (choice == m_Share)
                {
                    await Share(capture, token);
                    continue;
                }
                m_SavedText.Text = string.Format(m_SavedFormat, Path.GetFileName(Path.GetDirectoryName(capture.Saved!.FilePath)));
                m_SavedNote.Play(0);
                return;
            }
            catch (IOException error)
            {
                Faults.Warn($"{capture.FilePath} can't be saved: {error.InnerException?.Message ?? error.Message}");
                await Tell(TextIdPhoto.FailedSave, token);
            }
        }
    }

    async Task Share(PhotoCapture capture, CancellationToken token)
    {
        ShareUtility.Share(m_ShareMessage, capture.Saved!.FilePath);
        ServiceLocator<INetworkManager>.Instance.Request(
            new CameraShareApi { IgnoreError = true, Param = { MediaType = capture.Type } }, isShield: false);
        await Tell(TextIdPhoto.ShareGuidance, token);
    }

    void Discard(PhotoCapture capture)
    {
        SoundEffects.Play(SeDispose);
        m_PreviewPlayer.File = "";
        mix.Change(false, MixTime);
        foreach (var widget in (ReadOnlySpan<Widget>)[m_Preview, m_Save, m_Share, m_Delete, m_ShareCampainImage])
            widget.Hide();
        DestroyLater(capture.Picture).Forget();
    }

    /// <summary>It is still in view while the frame around it leaves.</summary>
    async Task DestroyLater(Engine.Rendering.Texture picture)
    {
        await Wait.UnscaledSeconds(1);
        if (m_PreviewImage.IsAlive() && m_PreviewImage.Source == picture)
            m_PreviewImage.Source = Engine.Rendering.Texture.White;
        picture.Destroy();
    }

    /// <summary>Nothing leads away while something is taken or looked at.</summary>
    void Lock()
    {
        m_SavedNote.Skip();
        m_Escape.button.Interactable = false;
        m_Escape.Hide();
        m_TogglePhotoVideo.Hide();
    }

    void Unlock()
    {
        m_Escape.button.Interactable = true;
        m_Escape.Show();
        m_TogglePhotoVideo.Show();
    }

    /// <summary>Gives the first of them that is pressed.</summary>
    static async Task<ButtonWidget> Click(CancellationToken token, params ButtonWidget[] widgets)
    {
        ButtonWidget? clicked = null;
        var listeners = Array.ConvertAll<ButtonWidget, Action>(widgets, widget => () => clicked ??= widget);
        for (var i = 0; i < widgets.Length; i++)
            widgets[i].button.Click.Add(listeners[i]);
        try
        {
            await Wait.Until(() => clicked is not null, token);
        }
        finally
        {
            for (var i = 0; i < widgets.Length; i++)
                widgets[i].button.Click.Remove(listeners[i]);
        }
        return clicked!;
    }
}
