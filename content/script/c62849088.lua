-- Creedmark Churchwarden
local s, id = GetID()

function s.isStranger(m, _, p) return m:IsSummonPlayer(1 - p) and m:IsPreviousLocation(LOCATION_DECK | LOCATION_EXTRA) end

function s.canShowOut(m, e, p) return s.isStranger(m, e, p) and m:IsLocation(LOCATION_MZONE) and m:IsPreviousLocation(LOCATION_EXTRA) and aux.CanBeReached(m) end

function s.operation(e, p)
  local strangers = e:GetEventCards():Filter(s.canShowOut, e, p)
  local choice = aux.SelectEffect(p,
    {Duel.CountCards(p, LOCATION_DECK) > 0, aux.Stringid(id, 2)}, {true, aux.Stringid(id, 3)}, {#strangers > 0, aux.Stringid(id, 4)})
  if choice == 1 then
    Duel.Draw(p, 1)
  elseif choice == 2 then
    Duel.Recover(p, 1000)
  else
    local guest = Duel.SelectFrom(p, strangers, 1, 1, SELECT_TO_DECK):First()
    if guest:IsType(TYPES_EXTRA_DECK) then Duel.SendToDeck(guest) else Duel.SendToExtra(guest) end
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_HAND, count = 1, key = 1,
    filter = function(m, _, p) return m:IsControler(p) and m:IsSetCard(0x145) end,
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger{event = EVENT_SPECIAL_SUMMONED, desc = 1, count = 1, key = 2, category = CATEGORY_DRAW | CATEGORY_TO_DECK, filter = s.isStranger, operation = s.operation})
end
