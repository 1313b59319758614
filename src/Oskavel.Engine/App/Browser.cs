namespace Oskavel.Engine.App;

/// <summary>Opens web pages for the player. The window connects it to the system's browser; without one nothing opens.</summary>
public sealed class Browser
{
    private Action<string>? _open;

    public static Browser Current => Runtime.Current.Static<Browser>();

    /// <summary>Returns false for anything but an absolute http or https address: the system may answer another kind by starting a program.</summary>
    public bool TryOpen(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) || (uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps))
            return false;

        _open?.Invoke(uri.AbsoluteUri);
        return true;
    }

    public void Connect(Action<string> open) => _open = open;
}
