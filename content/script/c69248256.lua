-- Edgeaura Master Cutler
local s, id = GetID()

function s.isEdgeaura(card) return card:IsSetCard(0x16B) and (card:IsAbleToHand() or card:IsAbleToRemove()) end

function s.fetch(_, p)
  local found = Duel.Select(SELECT_OPERATE, p, s.isEdgeaura, LOCATION_DECK, 0):First()
  if not found then return end
  if aux.SelectEffect(p, {found:IsAbleToHand(), TEXT_ADD_TO_HAND}, {found:IsAbleToRemove(), aux.Stringid(id, 2)}) == 2 then
    Duel.Banish(found)
  else
    Duel.SendToHand(found)
    Duel.Reveal(1 - p, found)
  end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, function(m) return m:IsRace(RACE_WYRM) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO), count = 1, key = 1, operation = s.fetch,
    also = CATEGORY_BANISH, possible = aux.Exists(s.isEdgeaura, LOCATION_DECK),
  }, aux.Searches(s.isEdgeaura)))
  c:RegisterEffect(Effect.Quick({
    desc = 1, count = 1, key = 2, cost = aux.BanishCost(aux.IsEdgeauraOrWyrm, LOCATION_GRAVE),
  }, aux.Negates(function(m) return m ~= c and m:IsType(TYPE_EFFECT) end, LOCATION_MZONE, LOCATION_MZONE)))
end
