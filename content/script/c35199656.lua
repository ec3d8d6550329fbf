-- Japeling Heckler
local s, id = GetID()

function s.isColleague(m) return m:IsFaceup() and m:IsSetCard(0x8D) and not m:IsCode(id) end

function s.swap(e, p)
  if aux.SummonSelf()(e, p) then Duel.SendToHand(e:GetTargets()) end
end

function s.initial_effect(c)
  local function isFetched(card) return card:IsPreviousLocation(LOCATION_DECK) and card:GetPreviousControler() ~= c:GetControler() end
  c:RegisterEffect(Effect.Quick({
    range = LOCATION_HAND, count = 1, target = aux.Target(s.isColleague, LOCATION_MZONE, 0, 1, 1, SELECT_RETURN_TO_HAND), operation = s.swap,
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_DRAWN, range = LOCATION_MZONE, condition = function(e, p) return e:GetEventPlayer() ~= p end,
    operation = function(e, p) Duel.Damage(1 - p, 200 * e:GetEventValue()) end,
  })
  c:RegisterEffect(aux.EachTime(EVENT_SENT_TO_HAND, isFetched, function(count, _, p) Duel.Damage(1 - p, 200 * count) end))
end
