-- Witch Who Takes Part-Exchange
local s, id = GetID()

function s.trade(e, p)
  local witch = e:GetHandler()
  if Duel.Destroy(e:GetTargets()) == 0 then return end
  if e:IsRelated(witch) and aux.MayDraw(p, aux.Stringid(id, 2)) and Duel.SendToDeck(witch, SEQ_DECKSHUFFLE) > 0 then Duel.Draw(p, 1) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, desc = TEXT_ALWAYS_ASK, condition = aux.WasSummonedBy(REASON_LINK), cost = aux.DiscardCost(),
  }, aux.Draws(1)))
  c:RegisterEffect(Effect.Ignition({
    desc = 1, count = 1, also = CATEGORY_TO_DECK | CATEGORY_DRAW, cost = aux.TributeCost(), operation = s.trade,
  }, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
end
