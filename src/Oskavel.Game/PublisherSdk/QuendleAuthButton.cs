/*
 * Switches between a login and a profile button according to the login state, and hides itself
 * while accounts are off. Clicks go to QNManager; a login comes back through the config's
 * onLogInStateChanged, which leads to Refresh, as does the arrival of the remote settings.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.PublisherSdk;

/// <summary>
/// Leads to the player's account with the publisher: one button logs in, and the other, after that, opens the profile. It shows
/// only when the remote settings turn accounts on.
/// </summary>
public sealed class QuendleAuthButton : Component
{
    public Button? loginButton;
    public Button? profileButton;

    private IDisposable? _clicks;

    private static QNManager Sdk => QNManager.Instance;

    protected override void OnEnable()
    {
        if (!loginButton.Alive() || !profileButton.Alive())
        {
            QuendleDebug.LogError("[QuenAuth] login button or profile button is not assigned");
            Object.SetActive(false);
            return;
        }

        // Made at each enabling and disposed at each disabling, so a click never has two handlers.
        _clicks = Disposable.Combine(
            loginButton.Clicked.Subscribe(static _ => Sdk.QuenAuthLogin()),
            profileButton.Clicked.Subscribe(static _ => Sdk.QuenAuthProfile()));
    }

    protected override void OnStart()
    {
        // These last from start to destruction, not just while enabled: Refresh can deactivate
        // this object, and a later event must be able to bring it back. Initialize replaces
        // Config, so it has to run before this.
        Sdk.Config.onLogInStateChanged += OnLogInStateChanged;
        Sdk.Config.remoteConfigUpdated += Refresh;
        Refresh();
    }

    protected override void OnDisable() => _clicks?.Dispose();

    protected override void OnDestroy()
    {
        Sdk.Config.onLogInStateChanged -= OnLogInStateChanged;
        Sdk.Config.remoteConfigUpdated -= Refresh;
    }

    private void OnLogInStateChanged(bool isLoggedIn) => Refresh();

    private void Refresh()
    {
        if (!Sdk.IsInitialized)
            QuendleDebug.LogError("[QuenAuth] Quendle is not initialized! Please initialize Quendle first.");

        // Before the SDK is ready the object is hidden; remoteConfigUpdated is raised after the
        // state becomes Done, so that call sees the loaded settings.
        Object.SetActive(Sdk.IsInitialized && Sdk.RemoteConfig.runtime.quen_auth == 1);
        bool isLoggedIn = Sdk.IsQuenAuthLoggedIn();
        loginButton?.Object.SetActive(!isLoggedIn);
        profileButton?.Object.SetActive(isLoggedIn);
    }
}
