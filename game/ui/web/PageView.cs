using Engine.Rendering;
using Engine.UI;
using Vorneth.Net;

namespace Mewkin2;

/// <summary>
/// Shows pages of the game's own server in the game's own look. It goes from page to page by their links and back again,
/// and tells what a page asks of the game. Nothing of a page is ever run.
/// </summary>
public sealed class PageView : Component
{
    public const string AssetPath = "UI/Common/PageView";

    const int Patience = 15; // seconds for a page to come

    public ScrollRect scroll = null!;
    public SceneObject loading = null!;

    /// <summary>Says that the page didn't come, with a way to try again.</summary>
    public SceneObject failure = null!;

    /// <summary>Leads back from a page that a link has opened.</summary>
    public SceneObject back = null!;

    // One sample a kind of block, to be copied.
    public SceneObject title = null!;
    public SceneObject heading = null!;
    public SceneObject text = null!;
    public SceneObject item = null!;
    public RawImage picture = null!;
    public SceneObject line = null!;

    readonly Stack<Uri> visited = new();
    readonly HashSet<Uri> named = [];
    readonly Dictionary<string, string> headers = [];
    HttpClient? client;
    PageContent? page;
    Uri? address;
    CancellationTokenSource? loadingPage;
    bool hasReachedBottom;

    /// <summary>Pages below it are shown here; everything else belongs to the system's browser.</summary>
    public Uri BaseAddress { get; set; } = null!;

    /// <summary>A page, or the note that it didn't come, is there.</summary>
    public Action? Loaded { get; set; }

    /// <summary>Gets a command for the game.</summary>
    public Action<string>? Message { get; set; }

    public bool CanGoBack => visited.Count > 0;

    public void AddCustomHeader(string name, string value) => headers[name] = value;

    protected override void OnDestroy()
    {
        loadingPage?.Cancel();
        client?.Dispose();
        Clear();
    }

    /// <summary>Whoever opens a page names it already; those reached by links bring their own titles.</summary>
    public void LoadURL(Uri next)
    {
        named.Add(next);
        GoTo(next);
    }

    void GoTo(Uri next)
    {
        if (address is not null && address != next)
            visited.Push(address);
        Load(next).Forget();
    }

    public void GoBack()
    {
        if (visited.TryPop(out var before))
            Load(before).Forget();
    }

    public void OnClickRetry()
    {
        if (address is not null)
            Load(address).Forget();
    }

    async Task Load(Uri next)
    {
        loadingPage?.Cancel();
        var mine = loadingPage = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        address = next;
        Show(loading);
        var content = await Fetch(next, mine.Token);
        if (mine.IsCancellationRequested)
            return;
        Clear();
        page = content;
        hasReachedBottom = content is null;
        Show(content is null ? failure : scroll.Owner);
        back.SetActive(CanGoBack && !named.Contains(next));
        if (content is not null)
            Build(content, mine.Token);
        Loaded?.Invoke();
        foreach (var message in content?.Messages ?? [])
            Message?.Invoke(message);
    }

    void Show(SceneObject shown)
    {
        foreach (var part in new[] { loading, failure, scroll.Owner })
            part.SetActive(part == shown);
    }

    /// <summary>Null when nothing readable came.</summary>
    async Task<PageContent?> Fetch(Uri next, CancellationToken token)
    {
        try
        {
            var html = System.Text.Encoding.UTF8.GetString(await Download(next, token));
            var isOnIsland = ServiceLocator<INavigator>.Instance is not null;
            return await Task.Run(() => PageReader.Read(html, next, isOnIsland), token);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or IOException)
        {
            if (!token.IsCancellationRequested)
                Faults.Warn($"the page {next.GetLeftPart(UriPartial.Path)} doesn't come: {error.Message}");
            return null;
        }
    }

    async Task<byte[]> Download(Uri target, CancellationToken token)
    {
        // The player's token is for this server only.
        if (!IsOwn(target))
            throw new HttpRequestException("it lies elsewhere");
        client ??= WebRequestMessenger.MakeClient(new CustomCertificateHandler());
        using var timer = CancellationTokenSource.CreateLinkedTokenSource(token);
        timer.CancelAfter(TimeSpan.FromSeconds(Patience));
        using var request = new HttpRequestMessage(System.Net.Http.HttpMethod.Get, target);
        foreach (var (name, value) in headers)
            request.Headers.TryAddWithoutValidation(name, value);
        using var answer = await client.SendAsync(request, timer.Token);
        answer.EnsureSuccessStatusCode();
        if (!IsOwn(answer.RequestMessage?.RequestUri))
            throw new HttpRequestException("it leads elsewhere");
        return await answer.Content.ReadAsByteArrayAsync(timer.Token);
    }

    bool IsOwn(Uri? target) => target is not null && BaseAddress.IsBaseOf(target);

    void Clear()
    {
        if (scroll.IsAlive() && scroll.Content.IsAlive())
            foreach (var block in scroll.Content.Children.ToArray())
                block.Owner.Destroy();
    }

    void Build(PageContent content, CancellationToken token)
    {
        foreach (var block in content.Blocks)
        {
            if (block.Kind == PageBlockKind.Title && named.Contains(address!))
                continue;
            if (block.Kind == PageBlockKind.Line)
                Copy(line);
            else if (block.Kind != PageBlockKind.Picture)
                Copy(Sample(block.Kind)).Find<Label>()!.Text = block.Text;
            else if (IsOwn(block.Address))
                Fill(Copy(picture.Owner).Get<RawImage>()!, block.Address!, token).Forget();
        }
        scroll.StopMovement();
        scroll.Content!.AnchoredPosition = default;
    }

    SceneObject Sample(PageBlockKind kind) => kind switch
    {
        PageBlockKind.Title => title,
        PageBlockKind.Heading => heading,
        PageBlockKind.Item => item,
        _ => text,
    };

    SceneObject Copy(SceneObject sample)
    {
        var copy = sample.Copy(scroll.Content);
        copy.SetActive(true);
        return copy;
    }

    async Task Fill(RawImage place, Uri source, CancellationToken token)
    {
        place.Owner.SetActive(false);
        try
        {
            var data = await Download(source, token);
            var texture = await Task.Run(() => ImageFile.Decode(data, source.AbsolutePath), token);
            if (!place.IsAlive())
                return;
            place.Source = texture;
            var width = Math.Min(scroll.Content!.Size.X, texture.Width);
            place.Get<LayoutElement>()!.Preferred = new Vector2(width, width * texture.Height / texture.Width);
            place.Owner.SetActive(true);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or IOException or InvalidDataException)
        {
            // The page reads well without it.
        }
    }

    /// <summary>A link's own page opens here, a command goes to the game, anything else to the system's browser.</summary>
    public void Follow(string link)
    {
        if (page?.Links.ElementAtOrDefault(int.Parse(link)) is not { } target || address is null)
            return;
        if (WebviewSystem.IsCommand(target))
            Message?.Invoke(target);
        else if (!Uri.TryCreate(address, target, out var next))
            return;
        else if (IsOwn(next))
            GoTo(next);
        else
            VornethNative.SystemBrowser.Open(next.AbsoluteUri);
    }

    protected override void OnLateUpdate()
    {
        if (hasReachedBottom || page is null || !scroll.Owner.Active || scroll.Content!.Size.Y <= 0)
            return;
        var hidden = scroll.Content.Size.Y - scroll.Owner.RectTransform.Size.Y;
        if (scroll.Content.AnchoredPosition.Y < hidden - 8)
            return;
        hasReachedBottom = true;
        Message?.Invoke("reachBottom:");
    }
}
