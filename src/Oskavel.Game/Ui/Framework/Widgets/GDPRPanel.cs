using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Ui.Framework.Widgets;

/// <summary>Lets the player take back the consent to the use of personal data, where the rules about that apply.</summary>
public sealed class GDPRPanel : Component
{
    public Button? RevokeGdprButton { get; init; }

    protected override void OnStart()
    {
        if (RevokeGdprButton == null)
            return;

        bool applies = !QuendleExt.IsQuendleEnabled || QuendleExt.IsGdprApplicable();
        RevokeGdprButton.Object.SetActive(applies);
        if (applies)
            RevokeGdprButton.Clicked.Subscribe(static _ => QuendleExt.RevokeGdprConsent());
    }
}
