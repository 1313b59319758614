/*
 * A sample popup with one label, which writes its lifecycle steps into Diary and can be made to
 * fail in one of them. The overrides go through Note, which compares the step with Fault. Build
 * creates the label that SetData and Shown rely on.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Ui.Framework.Popups;

/// <summary>Shows a text, and records its lifecycle calls.</summary>
public class NotePopup : PopupWithData<string>
{
    private Label _text = null!;

    /// <summary>The step in which it throws.</summary>
    public string Fault { get; set; } = "";

    /// <summary>
    /// Never cleared, so it runs on when the same object is opened again.
    /// </summary>
    public List<string> Diary { get; } = [];

    public string Shown => _text.Text;

    public override void SetData(string data)
    {
        Note("data");
        _text.Text = data;
    }

    protected override void Build(UiNode root) => _text = AddCard(root, "Note").AddText("");

    protected override void OnCreate() => Note("create");

    protected override void OnOpenStart()
    {
        // The base does its part first, so a fault strikes after it.
        base.OnOpenStart();
        Note("open start");
    }

    protected override void OnOpenComplete()
    {
        base.OnOpenComplete();
        Note("open complete");
    }

    protected override void OnCloseStart()
    {
        base.OnCloseStart();
        Note("close start");
    }

    protected override void OnCloseComplete() => Note("close complete");

    private void Note(string moment)
    {
        // Recorded before the throw, so the step that fails is in the diary too.
        Diary.Add(moment);
        if (moment == Fault)
            throw new InvalidOperationException(moment);
    }
}
