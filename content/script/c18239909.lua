-- Prismlet Arch, Entire
local s = GetID()

function s.isPendulum(card) return card:IsFaceup() and card:IsOriginalType(TYPE_PENDULUM) end
function s.isShard(m) return m:IsType(TYPE_PENDULUM) and m:IsType(TYPE_NORMAL) end

local returns = {
  category = CATEGORY_TO_DECK, possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
  operation = function(_, p) Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, nil, 0, LOCATION_ONFIELD), SEQ_DECKSHUFFLE) end,
}

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Then(aux.DestroysOne(s.isPendulum, LOCATION_ONFIELD, LOCATION_ONFIELD), returns)))
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1}, aux.Summons(s.isShard, LOCATION_DECK, POS_FACEUP_DEFENSE)))
end
