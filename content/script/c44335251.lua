-- Murkmaw Egg-Thief
local s, id = GetID()

function s.filter(m) return m:IsMonster() and m:IsLevel(8) end

function s.operation(_, p)
  local egg = Duel.Select(SELECT_OPERATE, p, s.filter, LOCATION_DECK, 0):First()
  if not egg then return end
  if aux.SelectEffect(p, {true, aux.Stringid(id, 1)}, {egg:IsAbleToHand(), TEXT_ADD_TO_HAND}) == 1 then
    Duel.SendToGrave(egg)
  else
    Duel.SendToHand(egg)
    Duel.Reveal(1 - p, egg)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1, operation = s.operation,
  }, aux.SendsFromDeck(s.filter)))
end
