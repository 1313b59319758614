using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Flow.Shell.LoadingScreens;

/// <summary>The loading screen while another program is using the player's stored values, with a note that says so in place of the bar.</summary>
public sealed class WaitingForStore : Component
{
    private readonly CancellationTokenSource _end = new();

    public required string TextCode { get; init; }

    protected override void OnStart()
    {
        Camera camera = LoadingScreenLooks.AddCamera(Object);
        camera.Enabled = true;
        TaskUtils.AvoidUnobserved(Show(LoadingScreenLooks.AddScreen(Object, camera)));
    }

    protected override void OnDestroy()
    {
        _end.Cancel();
        _end.Dispose();
    }

    private async Task Show(GameLoadingScreen screen)
    {
        screen.LoadingContent.Object.SetActive(false);
        screen.SupportButton.Object.Parent!.SetActive(false);
        await screen.Show(true, _end.Token);
        screen.SupportNote.Text = ConfigAssets.Get<LocalizationManagerConfig>().TextOf(TextCode);
        screen.SupportPanel.SetActive(true);
    }
}
