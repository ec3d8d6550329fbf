-- Weepwater Brimming Mere
local s, id = GetID()

local PLACES = LOCATION_HAND | LOCATION_GRAVE

function s.take(_, p)
  local card = Duel.Select(aux.Stringid(id, 0), p, aux.IsWeepwater, LOCATION_DECK, 0):First()
  if not card then return end
  if aux.SelectEffect(p, {card:IsAbleToHand(), TEXT_ADD_TO_HAND}, {true, aux.Stringid(id, 3)}) == 1 then
    Duel.SendToHand(card)
    Duel.Reveal(1 - p, card)
  else
    Duel.SendToGrave(card)
  end
end

function s.exchange(e, p)
  if #aux.SummonFrom(p, aux.IsWeepwaterMonster, PLACES) > 0 then Duel.SendToGrave(e:GetTargets()) end
end

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsFusionSetCard(0x181) end, function(m) return m:IsRace(RACE_AQUA) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
    possible = aux.Exists(aux.IsWeepwater, LOCATION_DECK), operation = s.take,
  })
  c:RegisterEffect(Effect.Ignition({
    desc = 1, count = 1, key = 3, target = aux.Target(nil, LOCATION_MZONE, 0, 1, 1, SELECT_TO_GRAVE), operation = s.exchange,
  }, aux.Summons(aux.IsWeepwaterMonster, PLACES)))
  aux.AddWeepwaterTrigger(c, {desc = 2}, aux.Mills(5))
end
