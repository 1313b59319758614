namespace Oskavel.Engine.App;

/// <summary>Opens web pages for the player. The window connects it to the system's browser; without one nothing opens.</summary>
public sealed class Browser
{
    private Action<string>? _open;

    public static Browser Current => Runtime.Current.Static<Browser>();

    /// <summary>True for an absolute http or https address. The system may answer any other kind by starting a program.</summary>
    public static bool IsWebAddress(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);

    /// <summary>Returns false, and opens nothing, for anything but a web address.</summary>
    public bool TryOpen(string? address)
    {
        if (!IsWebAddress(address))
            return false;

        _open?.Invoke(new Uri(address!).AbsoluteUri);
        return true;
    }

    public void Connect(Action<string> open) => _open = open;
}
