/*
 * Checks how dialogs open, close and are used again: those of DialogManager with their common dark
 * ground, the gate for parents, a plain WindowBase and the communication overlay. Time passes only
 * through Frames from GameTest, 60 to the second, so the counts decide whether an animation is
 * over or still running. Closing is watched through listeners that count how often they are told.
 */
using Engine;
using Tests.Engine;

namespace Tests.Foundation;

public sealed class DialogTest : GameTest
{
    [Test]
    public void ASecondDialogKeepsTheGroundDark_UntilBothAreClosed_AndClosesOnce()
    {
        var closed = 0;
        var simple = DialogManager.CreateDialogSimple();
        var question = DialogManager.CreateDialogYesNo();
        simple.onFinishEvent.Add(() => closed++);
        var ground = simple.Node.Above<Canvas>()!;
        Frames(40);
        simple.OnClose();
        // The second call comes while the dialog is already closing and must not tell the listener
        // again.
        simple.OnClose();
        Frames(70);
        // The simple dialog has left, but the ground stays because the question is still open.
        Assert.That((closed, simple.Node.Active, ground.Active), Is.EqualTo((1, false, true)));
        question.OnClose();
        Frames(70);
        Assert.That(ground.Active, Is.False);
    }

    [Test]
    public void ADialogReopenedWhileItLeaves_TellsThatItHasClosed_AndStays()
    {
        var closed = 0;
        var first = DialogManager.CreateDialogSimple();
        first.onFinishEvent.Add(() => closed++);
        Frames(40);
        first.OnClose();
        // Too short for the closing to end, so the next request meets the dialog on its way out.
        Frames(15);
        var again = DialogManager.CreateDialogSimple();
        Frames(70);
        Assert.That((again, again.Node.IsLive), Is.EqualTo((first, true)));
        again.OnClose();
        Frames(70);
        // Two closings but one count: the listener belongs to the first use and is not told about
        // the second.
        Assert.That(closed, Is.EqualTo(1));
    }

    [Test]
    public void WordsThatAreStillBeingRead_StayWhenMoreComes()
    {
        var read = new List<string>();
        var first = DialogManager.CreateDialogSimple().SetDetail("one");
        first.onFinishEvent.Add(() => read.Add("one"));
        Frames(40);
        // The first dialog is still being read, so this has to be another object and not the same
        // one with a new text.
        var second = DialogManager.CreateDialogSimple().SetDetail("two");
        second.onFinishEvent.Add(() => read.Add("two"));
        Frames(40);
        Assert.That((first.detail.Text, first.Node.IsLive), Is.EqualTo(("one", true)));
        second.OnClose();
        first.OnClose();
        Frames(70);
        Assert.That((read, first.IsGone, second.Node.Above<Canvas>()!.Active), Is.EqualTo((new[] { "two", "one" }, true, false)));
    }

    [Test]
    public void ClearedKind_ComesBackAsAnotherDialog()
    {
        var old = DialogManager.CreateDialogYesNo();
        DialogManager.Instance.ClearCache((int)DialogsTableAsset.DIALOG.YESNO);
        Assert.That(DialogManager.CreateDialogYesNo(), Is.Not.EqualTo(old));
        Assert.That(old.IsGone);
    }

    [Test]
    public void Gate_OpensForTheNamedNumberHeldForTwoSeconds_AndForNoOther()
    {
        // The question consists of the number alone, and keys 1111 to 1120 hold the texts "1" to
        // "10". So the text of the right button equals that of the question.
        LocalizationText.Set([
            new() { key = "1101", value = "{0}" },
            .. Enumerable.Range(1, 10).Select(number => new LocalizationEntity { key = (1110 + number).ToString(), value = number.ToString() }),
        ]);
        var passed = 0;
        var gate = DialogManager.CreateDialogParentControll();
        gate.onSuccessEvent.Add(() => passed++);
        Frames(40);

        var asked = gate.detail.Text;
        Hold(gate.selectButtons.First(button => button.Text != asked), 2.1);
        Assert.That((passed, gate.state), Is.EqualTo((0, Popup.StateMachine.Update)));
        // Compares with the current question and not with asked, so it holds even if the wrong
        // choice has brought a new number. 1.5 seconds are too short, and letting go empties the
        // slider.
        Hold(gate.selectButtons.First(button => button.Text == gate.detail.Text), 1.5);
        Assert.That((passed, gate.slider.Share), Is.EqualTo((0, 0f)));
        Hold(gate.selectButtons.First(button => button.Text == gate.detail.Text), 2.1);
        Assert.That((passed, gate.state), Is.EqualTo((1, Popup.StateMachine.Close)));

        static void Hold(LongPressButton button, double seconds)
        {
            var place = View.ToCanvas(button, Vec2.Zero);
            Game.Pointers.Press(1, place, 0);
            // 2.1 seconds make 126 frames, just over the 120 of two full seconds; 1.5 make 90.
            Frames((int)(seconds * 60));
            Game.Pointers.Release(1, place, 0);
        }
    }

    [Test]
    public void Window_OpensWithItsNode_AndEveryClosingIsToldOnce()
    {
        var close = new Button { Size = (80, 80) };
        var panel = new Node { Children = [close] };
        var window = new WindowBase { animationRoot = panel, closeButton = close };
        var node = new Node { Active = false, Children = [panel], Behaviours = [window] };
        Stage.Canvas.Add(node);
        for (var opening = 0; opening < 3; opening++)
        {
            // Declared inside the loop, so each round has its own counter and listeners left from
            // earlier rounds cannot add to it.
            var told = 0;
            node.Active = true;
            window.buttonCloseEvent.Add(() => told++);
            Frames(40);
            close.Click();
            Frames(40);
            Assert.That((told, node.Active), Is.EqualTo((1, false)));
        }
    }

    [Test]
    public void Overlay_ShownAgainOutlivesAPendingHide()
    {
        var overlay = Tavik.Renewal.CommunicationDialogManager.Instance;
        var shown = overlay.Display();
        overlay.LazyHide();
        // The delayed hiding is still pending here. Display must give back the same dialog and
        // call the hiding off, or it would be gone after the next 60 frames.
        Frames(15);
        Assert.That(overlay.Display(), Is.EqualTo(shown));
        Frames(60);
        Assert.That(shown.IsGone, Is.False);
        // Unlike LazyHide this works at once: no frame runs before the check.
        overlay.Hide();
        Assert.That(shown.IsGone);
    }
}
