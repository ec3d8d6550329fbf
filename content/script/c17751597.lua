-- Scorchveil Objection
local s, id = GetID()

-- The graveyard counts only when it holds two.
function s.witnesses(p)
  local fallen = Duel.Find(aux.IsKorvathFusion, p, LOCATION_GRAVE)
  return Duel.Find(aux.IsKorvathFusion, p, LOCATION_MZONE):Add(#fallen >= 2 and fallen or nil)
end

function s.answersSummon(_, p) return Duel.GetChainPlayer() ~= p and aux.LinkWould(CATEGORY_SPECIAL_SUMMON) end

function s.object(_, p)
  local chosen = Duel.SelectFrom(p, s.witnesses(p), 1, 1, SELECT_TO_DECK)
  if #chosen == 0 then return end
  if chosen[1]:IsLocation(LOCATION_GRAVE) then chosen:Add(Duel.Select(SELECT_TO_DECK, p, aux.IsKorvathFusion, LOCATION_GRAVE, 0, 1, 1, chosen[1])) end
  if Duel.SendToDeck(chosen, SEQ_DECKSHUFFLE) == #chosen then aux.NegateAndDestroy() end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    count = 1, countsNegated = true, key = 1, condition = s.answersSummon, possible = function(_, p) return #s.witnesses(p) > 0 end, operation = s.object,
    also = CATEGORY_TO_DECK | CATEGORY_FROM_GRAVE,
  }, aux.CountersAndDestroys()))
  c:RegisterEffect(Effect.Quick({
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 1, speed = 2, cost = aux.BanishSelf, condition = function() return Duel.GetChainLength() == 0 end,
  }, aux.Recovers(function(card) return aux.IsScorchveil(card) and not card:IsCode(id) end)))
end
